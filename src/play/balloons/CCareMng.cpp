#include "src/play/balloons/CCareMng.h"

#include <algorithm>
#include <utility>

#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

constexpr int overTheShop = 406;

const std::vector<Ptr<Furniture>>& furnitureShown() {
  return CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
}

/// The photos are fetched for those whom the game knows.
void introduce(const CCareMng::tCareInfo& carer) {
  cFriendManager& friends = *cFriendManager::GetInstance();
  if (!friends.GetFriendInfoByMemberNo(carer.memberNo) && !friends.GetNotFriendInfoByMemberNo(carer.memberNo))
    friends.AddNotFriend(carer.memberNo, carer.picture);
}

template <class Balloon>
void clear(std::vector<Ptr<Balloon>>& balloons) {
  for (const auto& balloon : balloons) balloon->removeFromParent();
  balloons.clear();
}

/// The one on top; null when the tap hit none.
template <class Balloon>
Ptr<Balloon> hit(const std::vector<Ptr<Balloon>>& balloons, Point window) {
  for (size_t i = balloons.size(); i-- > 0;)
    if (balloons[i]->isHit(window)) return balloons[i];
  return nullptr;
}

template <class Balloon>
void put(std::vector<Ptr<Balloon>>& balloons, Balloon* balloon) {
  balloons.push_back(balloon);
  if (Node* map = PlayStage::mapLayer()) map->addChild(balloon, overTheShop);
}

}  // namespace

CCareMng* CCareMng::sharedMng() {
  static auto& manager = *new Ptr<CCareMng>(new CCareMng);
  return manager;
}

bool CCareMng::isFree(const Furniture& piece) const {
  const auto isOver = [&](const auto& balloon) { return balloon->isOver(piece); };
  return OverFurniture::careOf(piece) && std::ranges::none_of(balloons_, isOver) &&
         std::ranges::none_of(profiles_, isOver);
}

void CCareMng::showCarers(const std::vector<tCareInfo>& carers) {
  // Answers come in order: whatever was asked before this list will not be answered any more.
  isCareAsked_ = false;
  ClearBalloonList();
  ClearProfileList();
  auto piece = furnitureShown().begin();
  for (const tCareInfo& carer : carers) {
    const auto isThanked = [&](const ZupSendDataCare::Reward& thanked) { return thanked.care == carer.care; };
    if (std::ranges::any_of(thanks_, isThanked) || std::ranges::any_of(sentThanks_, isThanked)) continue;
    piece = std::find_if(piece, furnitureShown().end(), [this](const auto& next) { return isFree(*next); });
    if (piece == furnitureShown().end()) return;
    introduce(carer);
    put(profiles_, new CCareProfile(**piece, carer.memberNo, carer.care));
  }
}

void CCareMng::offerCare() {
  if (isCaredToday) return;
  for (const auto& piece : furnitureShown())
    if (isFree(*piece)) put(balloons_, new CCareBalloon(*piece));
}

bool CCareMng::touchEndedWithLocation(Point window) {
  const Ptr<CCareProfile> photo = hit(profiles_, window);
  if (!PlayState::current().isVisitingFriend) {
    if (photo) thank(photo);
    return photo;
  }
  if (const Ptr<CCareBalloon> balloon = hit(balloons_, window)) {
    startCare(*balloon);
    return true;
  }
  if (photo && photo->memberNo() != ZMPManagerAndroid::getInstance()->getMemberNo())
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
  // The player has left meanwhile, but he has earned it.
  const Size window = director::windowSize();
  if (amount > 0) EffectManager::addEffectActionMove(kind, amount, {window.width / 2, window.height / 2});
  if (const Ptr<CCareBalloon> refused = std::exchange(current_, nullptr)) refused->ask();
  return amount > 0;
}

void CCareMng::careIsGiven() {
  isCaredToday = true;
  const Ptr<CCareBalloon> given = std::exchange(current_, nullptr);
  std::erase(balloons_, given);
  clear(balloons_);
  balloons_.push_back(given);
}

void CCareMng::thank(const Ptr<CCareProfile>& photo) {
  constexpr float gathering = 1;
  photo->onTouchProfile();
  if (thanks_.empty()) timers::once(gathering, {this, &CCareMng::ProcessReward_Profile});
  thanks_.push_back({photo->careId(), photo->isForMaterial()});
  photo->removeFromParent();
  std::erase(profiles_, photo);
}

void CCareMng::ProcessReward_Profile() {
  ZupSendDataCare::callHomeCareReward(thanks_);
  sentThanks_.insert(sentThanks_.end(), thanks_.begin(), thanks_.end());
  thanks_.clear();
}

void CCareMng::setThanksResult(bool isAccepted) {
  const auto thanked = std::exchange(sentThanks_, {});
  if (isAccepted || thanked.empty()) return;
  for (const ZupSendDataCare::Reward& reward : thanked)
    if (reward.isMaterial) player().addM_BMP(-CCareProfile::material);
    else player().reduceGold(CCareProfile::gold);
  if (!PlayState::current().isVisitingFriend) ZupSendDataCare::callHomeCareList();
}

void CCareMng::setVisibleProfileBalloon(bool isVisible) {
  for (const auto& photo : profiles_) photo->setVisible(isVisible);
}

void CCareMng::ClearBalloonList() {
  current_ = nullptr;
  clear(balloons_);
}

void CCareMng::ClearProfileList() { clear(profiles_); }
