#include "src/play/cleaning/CleaningController.h"

#include <algorithm>

#include "engine/Settings.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/ZupSendDataLicenseMtrl.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Materials.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/play/cleaning/CPannelAllClean.h"
#include "src/play/cleaning/CleaningView.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/play/cleaning/cleaningBonus.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/PlayStage.h"

namespace {

AllCleanDataManager& hiredCleaner() { return *AllCleanDataManager::getInstance(); }

/// Whether a hired cleaner is at work. He only cleans friends' shops, and only when the player asks him to.
bool isHiredCleanerAtWork() {
  return isVisitingFriend() && hiredCleaner().state == AllCleanDataManager::running &&
         hiredCleaner().cleaning == AllCleanDataManager::requested;
}

bool isNoScreenOpen() {
  const int front = ZupUtility::getGamePopupState();
  return front == inFront::shop || front == inFront::friendShop;
}

/// The settings' key for the rubbish that is left in this shop, so that a clean-up can be continued later.
std::string remainingRubbishKey() {
  return player().settingKey("CLEAN_UP_LEFT") + '_' + std::to_string(player().shownOwnerMemberNo);
}

/// Sometimes there is a material for a licence beneath the rubbish.
void dropFoundMaterial(Point mapPosition) {
  constexpr int friendsShop = 1;
  const LicenseMtrlDropManage& drops = *LicenseMtrlDropManage::getInstance();
  const int level = player().getM_level();
  if (isVisitingFriend() && !cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(player().shownOwnerMemberNo))
    return;
  if (!drops.getItemDropState(level, friendsShop)) return;  // the chance is the same in the player's own shop
  const LicenseMtrlData* material = drops.getDropItemByLevel_New(level);
  if (!material) return;
  EffectManager::addEffectAction(Reward::licenceMaterial, material->mtrlNum, mapPosition);
  ZupSendDataLicenseMtrl::callLicenseMtrlBuy({{material->mtrlNum, 1, MSG_BUY_LMTRL_FOUND}});
}

}  // namespace

CleaningController::CleaningController() : view_(new CleaningView) {
  hiredCleaner().cleaning = AllCleanDataManager::idle;
}

CleaningController::~CleaningController() { removeAllRubbish(); }

/// Whether so much dirt has gathered since the last visit that a clean-up is due, which earns an award.
bool CleaningController::isCleanUpDue() {
  constexpr int lowestLevel = 3;
  return player().isCleaningDue && player().getM_level() >= lowestLevel;
}

void CleaningController::placeRubbishAtHome() {
  const bool isDirty = isCleanUpDue();
  if (isDirty) player().isCleaningDue = false;
  if (!startOrContinueCleanUp(isDirty)) startCleaningModeAtGamePlaying();
}

bool CleaningController::startOrContinueCleanUp(bool isDue) {
  constexpr int nothingStored = -1;
  const int piecesLeft =
      isDue ? static_cast<int>(maxRubbish) : settings::getInt(remainingRubbishKey(), nothingStored);
  if (piecesLeft < 0) return false;
  startCleaningMode(std::min(static_cast<size_t>(piecesLeft), maxRubbish));
  return true;
}

/// Starts a clean-up with that many pieces of rubbish.
void CleaningController::startCleaningMode(size_t pieces) {
  removeAllRubbish();
  view_->hideCounter();
  while (rubbish_.size() < pieces && addRubbish()) {
  }
  // If the shop is too full for all pieces, the player sweeps them up as single pieces, without a counter and an
  // award.
  mode_ = rubbish_.size() == pieces ? cleanUp : singlePieces;
  secondsSinceRubbishChance_ = 0;
  if (mode_ == cleanUp) {
    hiredCleaner().cleaning = AllCleanDataManager::idle;
    view_->showCounter(maxRubbish);
  }
  updateRubbishCount();
}

void CleaningController::updateRubbishCount() {
  const int piecesLeft = static_cast<int>(rubbish_.size());
  view_->setPiecesLeft(piecesLeft);
  if (mode_ == cleanUp) settings::setInt(remainingRubbishKey(), piecesLeft);
  else settings::remove(remainingRubbishKey());
  settings::flush();
}

/// From now on, single pieces of rubbish appear now and then.
void CleaningController::startCleaningModeAtGamePlaying() {
  removeAllRubbish();
  view_->hideCounter();
  mode_ = singlePieces;
}

/// Starts a clean-up if nobody has visited the shop for a long time.
void CleaningController::MakeAllTrashWithTime(int64_t visitTerm) {
  constexpr int64_t longAbsence = 100;  // servers send this number if nobody has come for a long time
  if (visitTerm == longAbsence) startCleaningMode();
  else if (!isVisitingFriend()) startCleaningModeAtGamePlaying();
}

/// Removes all rubbish, because the shop closes.
void CleaningController::finishCleaningMode() {
  removeAllRubbish();
  view_->hideCounter();
  mode_ = inactive;
}

bool CleaningController::touchCleanEndedWithLocation(Point windowPoint, float margin) {
  const Node* map = PlayStage::mapLayer();
  if (!map) return false;
  const Point mapPosition = map->fromWindow(windowPoint);
  const auto hit = std::ranges::find_if(rubbish_, [&](const Ptr<DirtyThing>& thing) {
    const Rect rect = ZupUtility::getRect(thing);
    return Rect{rect.x - margin, rect.y - margin, rect.width + 2 * margin, rect.height + 2 * margin}.contains(
        mapPosition);
  });
  if (hit == rubbish_.end()) return false;
  if (!view_->isSweeping()) sweepUp(*hit);
  return true;
}

void CleaningController::sweepUp(const Ptr<DirtyThing>& swept) {
  const Ptr<DirtyThing> thing = swept;  // keeps it alive when it leaves the list
  std::erase(rubbish_, thing);
  view_->sweep(*thing);
  updateRubbishCount();
  thing->fade();
  if (!isVisitingFriend()) QuestBook::getInstance()->Change_Quest_Value(QuestKind::trashCleaned, thing->kind(), 1);
  dropFoundMaterial(thing->position());
  const ZupRuleData& rules = *ZupRuleData::sharedData();
  dropCleaningBonus(rules.CleanBonus_chance, rules.CleanBonus_bonus, thing->position());
}

void CleaningController::updateFrame(float seconds) {
  const int front = ZupUtility::getGamePopupState();
  view_->setCounterVisible(isNoScreenOpen() && !PlayState::current().isFurnishingShop);
  if (front == inFront::cleanUpAward) return;
  removeMisplacedRubbish();
  if (mode_ == singlePieces) addRubbishOccasionally(seconds);
  if (view_->isSweeping()) return;
  if (!rubbish_.empty() && isHiredCleanerAtWork()) sweepUp(rubbish_.front());
  else if (mode_ == cleanUp && rubbish_.empty() && isNoScreenOpen()) giveAward();
}

void CleaningController::giveAward() {
  const bool isVisiting = isVisitingFriend();
  mode_ = isVisiting ? inactive : singlePieces;
  secondsSinceRubbishChance_ = 0;
  updateRubbishCount();
  hiredCleaner().cleaning = AllCleanDataManager::done;
  view_->hideCounter();
  CPannelAllClean::open();
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::shopCleaned, 0, 1);
  if (isVisiting) ZupSendDataSocial::callAllCleanFriendShop();
}
