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

/// Whether the cleaner whom the player has hired is at work. He only cleans friends' shops, and only after a tap on
/// the broom there.
bool isHiredCleanerAtWork() {
  return isVisitingFriend() && hiredCleaner().state == AllCleanDataManager::running &&
         hiredCleaner().cleaning == AllCleanDataManager::requested;
}

bool isNoScreenOpen() {
  const int screenInFront = ZupUtility::getGamePopupState();
  return screenInFront == inFront::shop || screenInFront == inFront::friendShop;
}

/// The settings store how many pieces of rubbish are left in each shop, so that a clean-up can be continued later.
/// Returns the key for the shop that is shown.
std::string remainingRubbishKey() {
  return player().settingKey("CLEAN_UP_LEFT") + '_' + std::to_string(player().shownOwnerMemberNo);
}

/// Sometimes there is a material for a licence beneath the rubbish.
void dropFoundMaterial(Point mapPosition) {
  constexpr int friendsShop = 1;
  const LicenseMtrlDropManage& drops = *LicenseMtrlDropManage::getInstance();
  const int level = player().getM_level();
  // The shops of people who aren't friends hide no materials.
  if (isVisitingFriend() && !cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(player().shownOwnerMemberNo))
    return;
  // getItemDropState() decides at random. The table also has a chance for the player's own shop, but it isn't used:
  // the chance of a friend's shop counts in all shops.
  if (!drops.getItemDropState(level, friendsShop)) return;
  const LicenseMtrlData* material = drops.getDropItemByLevel_New(level);
  if (!material) return;
  EffectManager::dropReward(Reward::licenceMaterial, material->mtrlNum, mapPosition);
  // Tells the server that the material was found, not bought.
  ZupSendDataLicenseMtrl::callLicenseMtrlBuy({{material->mtrlNum, 1, MSG_BUY_LMTRL_FOUND}});
}

}  // namespace

CleaningController::CleaningController() : view_(new CleaningView) {
  hiredCleaner().cleaning = AllCleanDataManager::idle;
}

CleaningController::~CleaningController() { removeAllRubbish(); }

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

void CleaningController::startCleaningMode(size_t pieceCount) {
  removeAllRubbish();
  view_->hideCounter();
  while (rubbish_.size() < pieceCount && addRubbish()) {
  }
  // If the shop has no room for all pieces, there is no clean-up: the player sweeps up what is there, without a
  // counter and an award.
  mode_ = rubbish_.size() == pieceCount ? cleanUp : singlePieces;
  secondsSinceRubbishDecision_ = 0;
  hiredCleaner().cleaning = AllCleanDataManager::idle;
  if (mode_ == cleanUp) view_->showCounter(maxRubbish);
  updateRubbishCount();
}

void CleaningController::updateRubbishCount() {
  const int piecesLeft = static_cast<int>(rubbish_.size());
  view_->setPiecesLeft(piecesLeft);
  if (mode_ == cleanUp) settings::setInt(remainingRubbishKey(), piecesLeft);
  else settings::remove(remainingRubbishKey());
  settings::flush();
}

void CleaningController::startCleaningModeAtGamePlaying() {
  removeAllRubbish();
  view_->hideCounter();
  mode_ = singlePieces;
}

void CleaningController::MakeAllTrashWithTime(int64_t absenceCode) {
  constexpr int64_t longAbsence = 100;
  if (absenceCode == longAbsence) startCleaningMode();
  else if (!isVisitingFriend()) startCleaningModeAtGamePlaying();
}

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

void CleaningController::sweepUp(const Ptr<DirtyThing>& listElement) {
  const Ptr<DirtyThing> thing = listElement;  // the next line removes `listElement` from the list
  std::erase(rubbish_, thing);
  view_->showSweeping(*thing);
  updateRubbishCount();
  thing->fade();
  if (!isVisitingFriend()) QuestBook::getInstance()->Change_Quest_Value(QuestKind::trashCleaned, thing->kind(), 1);
  dropFoundMaterial(thing->position());
  const ZupRuleData& rules = *ZupRuleData::sharedData();
  dropCleaningBonus(rules.CleanBonus_chance, rules.CleanBonus_bonus, thing->position());
}

void CleaningController::updateFrame(float seconds) {
  const int screenInFront = ZupUtility::getGamePopupState();
  view_->setCounterVisible(isNoScreenOpen() && !PlayState::current().isFurnishingShop);
  if (screenInFront == inFront::cleanUpAward) return;
  removeMisplacedRubbish();
  if (mode_ == singlePieces) addRubbishOccasionally(seconds);
  if (view_->isSweeping()) return;
  if (!rubbish_.empty() && isHiredCleanerAtWork()) sweepUp(rubbish_.front());
  else if (mode_ == cleanUp && rubbish_.empty() && isNoScreenOpen()) giveAward();
}

void CleaningController::giveAward() {
  const bool isVisiting = isVisitingFriend();
  mode_ = isVisiting ? inactive : singlePieces;
  secondsSinceRubbishDecision_ = 0;
  updateRubbishCount();
  // Even if the player has swept up everything himself, there is nothing left to do for the hired cleaner.
  hiredCleaner().cleaning = AllCleanDataManager::done;
  view_->hideCounter();
  CPannelAllClean::open();
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::shopCleaned, 0, 1);
  if (isVisiting) ZupSendDataSocial::callAllCleanFriendShop();
}
