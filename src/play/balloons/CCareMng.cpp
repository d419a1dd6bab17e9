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
#include "src/play/onMap.h"
#include "src/play/retryLater.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

const std::vector<Ptr<Furniture>>& furnitureShown() {
  return CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
}

/// Makes the person known to the game, because it only loads the photos of people whom it knows.
void introduce(const CCareMng::tCareInfo& carer) {
  cFriendManager& friends = *cFriendManager::GetInstance();
  if (!friends.GetFriendInfoByMemberNo(carer.memberNo) && !friends.GetNotFriendInfoByMemberNo(carer.memberNo))
    friends.AddNotFriend(carer.memberNo, carer.picture);
}

template <class Balloon>
void clear() {
  for (const auto& balloon : onMap<Balloon>()) balloon->removeFromParent();
}

/// The topmost balloon at that point of the window; null if there is none.
template <class Balloon>
Ptr<Balloon> hit(Point window) {
  const auto balloons = onMap<Balloon>();
  const auto found =
      std::find_if(balloons.rbegin(), balloons.rend(), [=](const auto& b) { return b->isHit(window); });
  return found == balloons.rend() ? nullptr : *found;
}

void show(OverFurniture* balloon) {
  if (Node* map = PlayStage::mapLayer()) map->addChild(balloon, mapOrder::overFurniture);
}

bool isFree(const Ptr<Furniture>& piece) {
  return OverFurniture::careOf(*piece) &&
         std::ranges::none_of(onMap<OverFurniture>(), [&](const auto& balloon) { return balloon->isOver(*piece); });
}

}  // namespace

CCareMng* CCareMng::sharedMng() {
  static auto& manager = *new Ptr<CCareMng>(new CCareMng);
  return manager;
}

void CCareMng::showCarers(const std::vector<tCareInfo>& carers) {
  // Replies arrive in order, so a care that was requested before this list won't get a reply any more.
  isCareAsked_ = false;
  ClearBalloonList();
  ClearProfileList();
  auto piece = furnitureShown().begin();
  for (const tCareInfo& carer : carers) {
    const auto isThanked = [&](const ZupSendDataCare::Reward& thanked) { return thanked.care == carer.care; };
    if (std::ranges::any_of(thanks_, isThanked) || std::ranges::any_of(sentThanks_, isThanked)) continue;
    piece = std::find_if(piece, furnitureShown().end(), isFree);
    if (piece == furnitureShown().end()) return;
    introduce(carer);
    auto* photo = new CCareProfile(**piece, carer.memberNo, carer.care);
    photo->setWanted(areProfilesVisible_);
    show(photo);
  }
}

void CCareMng::offerCare() {
  if (isCaredToday) return;
  for (const auto& piece : furnitureShown())
    if (isFree(piece)) show(new CCareBalloon(*piece, {this, &CCareMng::careIsGiven}));
}

bool CCareMng::touchEndedWithLocation(Point window) {
  const Ptr<CCareProfile> photo = hit<CCareProfile>(window);
  if (!isVisitingFriend()) {
    if (photo) thank(photo);
    return photo;
  }
  if (const Ptr<CCareBalloon> balloon = hit<CCareBalloon>(window)) {
    startCare(*balloon);
    return true;
  }
  if (photo && photo->memberNo() != platform().getMemberNo())
    CareProfiles::current().getFriendProfile(photo->memberNo());
  return photo;
}

void CCareMng::startCare(CCareBalloon& balloon) {
  if (current_ || std::exchange(isCareAsked_, true)) return;
  current_ = &balloon;
  balloon.onTouchBalloon();
  ZupSendDataCare::callFriendCare(balloon.isForMaterial());
}

bool CCareMng::setCareResult(Reward kind, int amount) {
  if (!std::exchange(isCareAsked_, false)) return false;
  if (current_ && amount > 0) {
    current_->reward(kind, amount);
    return true;
  }
  // The player has left the shop meanwhile, but has earned the reward.
  if (const Node* map = PlayStage::mapLayer(); map && amount > 0) {
    const Size window = director::windowSize();
    CCareBalloon::earn(kind, amount, map->fromWindow({window.width / 2, window.height / 2}));
  }
  if (const Ptr<CCareBalloon> refused = std::exchange(current_, nullptr)) refused->ask();
  return amount > 0;
}

void CCareMng::careIsGiven() {
  isCaredToday = true;
  const Ptr<CCareBalloon> given = std::exchange(current_, nullptr);
  if (!given) return;
  given->setWanted(areProfilesVisible_);
  for (const auto& balloon : onMap<CCareBalloon>()) {
    constexpr float spread = 400;  // points per second; balloons further away disappear later
    const Point way = balloon->position() - given->position();
    if (balloon != given) balloon->withdraw(std::hypot(way.x, way.y) / spread);
  }
}

void CCareMng::thank(const Ptr<CCareProfile>& photo) {
  constexpr float gathering = 1;
  photo->onTouchProfile();
  if (thanks_.empty()) timers::once(gathering, {this, &CCareMng::ProcessReward_Profile});
  thanks_.push_back({photo->careId(), photo->isForMaterial()});
  photo->removeFromParent();
}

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
  if (isAccepted) return retryLater(ZupSendDataUser::askForTotals);
  for (const ZupSendDataCare::Reward& reward : thanked)
    if (reward.isMaterial) player().addM_BMP(-CCareProfile::material);
    else player().reduceGold(CCareProfile::gold);
  if (!isVisitingFriend()) ZupSendDataCare::callHomeCareList();
}

void CCareMng::forgetPlayer() {
  timers::stop({this, &CCareMng::ProcessReward_Profile});
  if (!thanks_.empty()) ProcessReward_Profile();
  sentThanks_.clear();
}

void CCareMng::ClearBalloonList() {
  current_ = nullptr;
  clear<CCareBalloon>();
}

void CCareMng::ClearProfileList() { clear<CCareProfile>(); }

void CCareMng::setVisibleProfileBalloon(bool areVisible) {
  areProfilesVisible_ = areVisible;
  for (const auto& one : onMap<OverFurniture>())
    if (one->hasPhoto()) one->setWanted(areVisible);
}
