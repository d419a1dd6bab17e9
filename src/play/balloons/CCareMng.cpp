#include "src/play/balloons/CCareMng.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/ActivitySave.h"
#include "src/play/objectsOnMap.h"
#include "src/play/retryLater.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

const std::vector<Ptr<Furniture>>& furnitureShown() {
  return CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
}

/// Makes the person known to the game, because it only loads the photos of people whom it knows.
void registerCarer(const CCareMng::tCareInfo& carer) {
  cFriendManager& friends = *cFriendManager::GetInstance();
  if (!friends.GetFriendInfoByMemberNo(carer.memberNo) && !friends.GetNotFriendInfoByMemberNo(carer.memberNo))
    friends.AddNotFriend(carer.memberNo, carer.picture);
}

template <class Balloon>
void removeBalloons() {
  for (const auto& balloon : objectsOnMap<Balloon>()) balloon->removeFromParent();
}

/// The topmost balloon at that point of the window; null if there is none.
template <class Balloon>
Ptr<Balloon> findHitBalloon(Point windowPoint) {
  const auto balloons = objectsOnMap<Balloon>();
  const auto found =
      std::find_if(balloons.rbegin(), balloons.rend(), [=](const auto& b) { return b->isHit(windowPoint); });
  return found == balloons.rend() ? nullptr : *found;
}

void addToMap(FurnitureBalloon* balloon) {
  if (Node* map = PlayStage::mapLayer()) map->addChild(balloon, mapOrder::overFurniture);
}

bool hasRoomForBalloon(const Ptr<Furniture>& piece) {
  return FurnitureBalloon::careOf(*piece) &&
         std::ranges::none_of(objectsOnMap<FurnitureBalloon>(),
                              [&](const auto& balloon) { return balloon->belongsTo(*piece); });
}

}  // namespace

CCareMng* CCareMng::sharedMng() {
  static auto& manager = *new Ptr<CCareMng>(new CCareMng);
  return manager;
}

void CCareMng::showCarers(const std::vector<tCareInfo>& carers) {
  // Replies arrive in order, so a care that was requested before this list won't get a reply any more.
  isCareRequested_ = false;
  ClearBalloonList();
  ClearProfileList();
  auto piece = furnitureShown().begin();
  for (const tCareInfo& carer : carers) {
    const auto isThanked = [&](const ZupSendDataCare::CareReward& thanked) { return thanked.careId == carer.careId; };
    if (std::ranges::any_of(thanks_, isThanked) || std::ranges::any_of(sentThanks_, isThanked)) continue;
    piece = std::find_if(piece, furnitureShown().end(), hasRoomForBalloon);
    if (piece == furnitureShown().end()) return;
    registerCarer(carer);
    auto* photo = new CCareProfile(**piece, carer.memberNo, carer.careId);
    photo->setShouldShow(areProfilesVisible_);
    addToMap(photo);
  }
}

void CCareMng::offerCare() {
  if (isCaredToday) return;
  for (const auto& piece : furnitureShown())
    if (hasRoomForBalloon(piece)) addToMap(new CCareBalloon(*piece, {this, &CCareMng::onCareGiven}));
}

bool CCareMng::touchEndedWithLocation(Point windowPoint) {
  const Ptr<CCareProfile> photo = findHitBalloon<CCareProfile>(windowPoint);
  if (!isVisitingFriend()) {
    if (photo) thank(photo);
    return photo;
  }
  if (const Ptr<CCareBalloon> balloon = findHitBalloon<CCareBalloon>(windowPoint)) {
    startCare(*balloon);
    return true;
  }
  if (photo && photo->memberNo() != platform().getMemberNo())
    CareProfiles::current().getFriendProfile(photo->memberNo());
  return photo;
}

void CCareMng::startCare(CCareBalloon& balloon) {
  if (caredBalloon_ || std::exchange(isCareRequested_, true)) return;
  caredBalloon_ = &balloon;
  balloon.onTouchBalloon();
  ZupSendDataCare::callFriendCare(balloon.earnsBeautyProducts());
}

bool CCareMng::setCareResult(Reward kind, int amount) {
  if (!std::exchange(isCareRequested_, false)) return false;
  if (caredBalloon_ && amount > 0) {
    caredBalloon_->setReward(kind, amount);
    return true;
  }
  // The player has left the shop meanwhile, but has earned the reward.
  if (const Node* map = PlayStage::mapLayer(); map && amount > 0) {
    const Size windowSize = director::windowSize();
    CCareBalloon::dropReward(kind, amount, map->fromWindow({windowSize.width / 2, windowSize.height / 2}));
  }
  if (const Ptr<CCareBalloon> refused = std::exchange(caredBalloon_, nullptr)) refused->showRequest();
  return amount > 0;
}

void CCareMng::onCareGiven() {
  isCaredToday = true;
  const Ptr<CCareBalloon> caredFor = std::exchange(caredBalloon_, nullptr);
  if (!caredFor) return;
  caredFor->setShouldShow(areProfilesVisible_);
  for (const auto& balloon : objectsOnMap<CCareBalloon>()) {
    constexpr float pointsPerSecond = 400;  // balloons further away disappear later
    const Point offset = balloon->position() - caredFor->position();
    if (balloon != caredFor) balloon->disappearAfter(std::hypot(offset.x, offset.y) / pointsPerSecond);
  }
}

void CCareMng::thank(const Ptr<CCareProfile>& photo) {
  constexpr float secondsToCollectThanks = 1;
  photo->onTouchProfile();
  if (thanks_.empty()) timers::once(secondsToCollectThanks, {this, &CCareMng::ProcessReward_Profile});
  thanks_.push_back({photo->careId(), photo->earnsBeautyProducts()});
  photo->removeFromParent();
}

/// Sends the thanks that the player has given in the last second.
void CCareMng::ProcessReward_Profile() {
  ZupSendDataCare::callHomeCareReward(thanks_);
  sentThanks_.insert(sentThanks_.end(), thanks_.begin(), thanks_.end());
  thanks_.clear();
}

void CCareMng::setThanksResult(bool isAccepted) {
  const auto thanked = std::exchange(sentThanks_, {});
  if (thanked.empty()) return;
  // The player got the rewards as soon as he tapped the photos. Totals that were sent before the server knew about
  // this don't contain them, so the totals are requested again.
  if (isAccepted) return retryLater(ZupSendDataUser::requestTotals);
  for (const ZupSendDataCare::CareReward& reward : thanked)
    if (reward.isBeautyProducts) player().addM_BMP(-CCareProfile::productReward);
    else player().reduceGold(CCareProfile::goldReward);
  if (!isVisitingFriend()) ZupSendDataCare::callHomeCareList();
}

void CCareMng::clearPlayerData() {
  timers::stop({this, &CCareMng::ProcessReward_Profile});
  if (!thanks_.empty()) ProcessReward_Profile();
  sentThanks_.clear();
}

void CCareMng::ClearBalloonList() {
  caredBalloon_ = nullptr;
  removeBalloons<CCareBalloon>();
}

void CCareMng::ClearProfileList() { removeBalloons<CCareProfile>(); }

void CCareMng::setVisibleProfileBalloon(bool areVisible) {
  areProfilesVisible_ = areVisible;
  for (const auto& balloon : objectsOnMap<FurnitureBalloon>())
    if (balloon->hasPhoto()) balloon->setShouldShow(areVisible);
}
