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

/// Adds the helper to the list of known people, because the game only loads photos of people in this list.
void makeHelperKnown(const CCareMng::tCareInfo& helper) {
  cFriendManager& friends = *cFriendManager::GetInstance();
  if (!friends.GetFriendInfoByMemberNo(helper.memberNo) && !friends.GetNotFriendInfoByMemberNo(helper.memberNo))
    friends.AddNotFriend(helper.memberNo, helper.picture);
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
  return FurnitureBalloon::careKindOf(*piece) &&
         std::ranges::none_of(objectsOnMap<FurnitureBalloon>(),
                              [&](const auto& balloon) { return balloon->belongsTo(*piece); });
}

}  // namespace

CCareMng* CCareMng::sharedMng() {
  static auto& manager = *new Ptr<CCareMng>(new CCareMng);
  return manager;
}

void CCareMng::showHelpers(const std::vector<tCareInfo>& helpers) {
  // Replies arrive in the order of the requests. So if a care is still waiting for its reply, that reply was lost,
  // and the player may care for furniture again.
  isCareRequested_ = false;
  ClearBalloonList();
  ClearProfileList();
  auto piece = furnitureShown().begin();
  for (const tCareInfo& helper : helpers) {
    const auto isThanked = [&](const ZupSendDataCare::CareReward& thanked) {
      return thanked.careId == helper.careId;
    };
    if (std::ranges::any_of(unsentThanks_, isThanked) || std::ranges::any_of(sentThanks_, isThanked)) continue;
    // The server doesn't say which piece a helper has cared for, so each photo gets the next free one.
    piece = std::find_if(piece, furnitureShown().end(), hasRoomForBalloon);
    if (piece == furnitureShown().end()) return;
    makeHelperKnown(helper);
    auto* photo = new CCareProfile(**piece, helper.memberNo, helper.careId);
    photo->setShouldShow(arePhotosVisible_);
    addToMap(photo);
  }
}

void CCareMng::offerCare() {
  if (hasCaredToday) return;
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
    FriendProfileOpener::current().getFriendProfile(photo->memberNo());  // opens the person's profile
  return photo;
}

void CCareMng::startCare(CCareBalloon& balloon) {
  if (balloonInUse_ || std::exchange(isCareRequested_, true)) return;
  balloonInUse_ = &balloon;
  balloon.onTouchBalloon();
  ZupSendDataCare::callFriendCare(balloon.earnsBeautyProducts());
}

bool CCareMng::handleCareReply(Reward kind, int amount) {
  if (!std::exchange(isCareRequested_, false)) return false;
  if (balloonInUse_ && amount > 0) {
    balloonInUse_->setReward(kind, amount);
    return true;
  }
  // If the player has left the shop, the balloon is gone. A reward that was earned then drops in the middle.
  if (const Node* map = PlayStage::mapLayer(); map && amount > 0) {
    const Size windowSize = director::windowSize();
    CCareBalloon::dropReward(kind, amount, map->fromWindow({windowSize.width / 2, windowSize.height / 2}));
  }
  if (const Ptr<CCareBalloon> refused = std::exchange(balloonInUse_, nullptr)) refused->showRequest();
  return amount > 0;
}

void CCareMng::onCareGiven() {
  hasCaredToday = true;
  const Ptr<CCareBalloon> caredFor = std::exchange(balloonInUse_, nullptr);
  if (!caredFor) return;
  caredFor->setShouldShow(arePhotosVisible_);  // this balloon now shows the player's photo
  for (const auto& balloon : objectsOnMap<CCareBalloon>()) {
    constexpr float pointsPerSecond = 400;  // balloons further away disappear later
    const Point offset = balloon->position() - caredFor->position();
    if (balloon != caredFor) balloon->disappearAfter(std::hypot(offset.x, offset.y) / pointsPerSecond);
  }
}

void CCareMng::thank(const Ptr<CCareProfile>& photo) {
  constexpr float secondsToCollectThanks = 1;
  photo->onTouchProfile();  // drops the reward
  if (unsentThanks_.empty()) timers::callAfter(secondsToCollectThanks, {this, &CCareMng::ProcessReward_Profile});
  unsentThanks_.push_back({photo->careId(), photo->earnsBeautyProducts()});
  photo->removeFromParent();
}

void CCareMng::ProcessReward_Profile() {
  ZupSendDataCare::callHomeCareReward(unsentThanks_);
  sentThanks_.insert(sentThanks_.end(), unsentThanks_.begin(), unsentThanks_.end());
  unsentThanks_.clear();
}

void CCareMng::handleThanksReply(bool isAccepted) {
  const auto thanked = std::exchange(sentThanks_, {});
  if (thanked.empty()) return;
  // The player already got these rewards when he tapped the photos, but the server has only added them now. If it has
  // sent totals in between, these were too low. So the totals are requested again, while the player goes on playing.
  if (isAccepted) return retryLater(ZupSendDataUser::requestTotals);
  for (const ZupSendDataCare::CareReward& reward : thanked)
    if (reward.givesBeautyProducts) player().addM_BMP(-CCareProfile::productReward);
    else player().reduceGold(CCareProfile::goldReward);
  if (!isVisitingFriend()) ZupSendDataCare::callHomeCareList();
}

void CCareMng::clearPlayerData() {
  timers::stop({this, &CCareMng::ProcessReward_Profile});
  if (!unsentThanks_.empty()) ProcessReward_Profile();
  sentThanks_.clear();
}

void CCareMng::ClearBalloonList() {
  balloonInUse_ = nullptr;
  removeBalloons<CCareBalloon>();
}

void CCareMng::ClearProfileList() { removeBalloons<CCareProfile>(); }

void CCareMng::setVisibleProfileBalloon(bool areVisible) {
  arePhotosVisible_ = areVisible;
  for (const auto& balloon : objectsOnMap<FurnitureBalloon>())
    if (balloon->hasPhoto()) balloon->setShouldShow(areVisible);
}
