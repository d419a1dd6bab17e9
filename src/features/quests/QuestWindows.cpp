#include "src/features/quests/QuestWindows.h"

#include "src/data/PlayState.h"
#include "src/data/StateManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/quests/CPannelQuestEpisode.h"
#include "src/features/quests/CPannelQuestNpcTalk.h"
#include "src/features/quests/GameSceneQuest.h"
#include "src/features/quests/questMessages.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Screen.h"

namespace {

QuestWindows windows;

QuestBook& quests() { return *QuestBook::getInstance(); }

const Screen questScreen({.state = inFront::quest, .coversShop = true, .open = [](const Screen::Arguments& slot) {
                            windows.OpenQuestIconMenu(slot[0]);
                          }});

/// Unlike PlayState::isShopInFront(), this is false while the notice about a licence is shown.
bool isPlainShopInFront() { return ZupUtility::getGamePopupState() == inFront::shop; }

bool isDailyBonusHandled() { return StateManager::sharedManager()->state.isDailyBonusHandled; }

/// Closes the main menu. Returns false if it wasn't open.
bool closeMenu(GameScene& gameScene) {
  if (PlayState::current().menu == PlayState::noMenu) return false;
  gameScene.getGameUI()->closeMenu();
  gameScene.setGamePopupState(inFront::shop);
  return true;
}

void openMessage(void (*show)(int slot), int slot, QuestBook::State nextState) {
  if (!isPlainShopInFront()) return;
  show(slot);
  quests().setState(slot, nextState);
}

}  // namespace

QuestWindows* QuestWindows::getInstance() { return &windows; }

void QuestWindows::OpenQuestIconMenu(int slot) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || !quests().get_cur_quest(slot) || closeMenu(*gameScene) || !isPlainShopInFront()) return;
  // Only the stories of friends have episodes.
  if (slot == questSlots::main || !questSlots::isStory(slot)) return OpenQuestMenu(slot);
  if (isDailyBonusHandled()) Screen::show<CPannelQuestEpisode>(slot);
}

void QuestWindows::OpenQuestMenu(int slot) {
  const GameScene* gameScene = ZupUtility::getGameScene();
  const QuestData* quest = quests().get_cur_quest(slot);
  if (!gameScene || !quest || isVisitingFriend()) return;
  if (PlayState::current().isFriendListOpen) callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  if (!isPlainShopInFront()) return;
  if (!quests().isTutorialSlot(slot)) {
    if (!isDailyBonusHandled()) return;
    if (!quest->isRead) return CPannelQuestNpcTalk::tellStory(slot, [=, this] { OpenStoryQuestMenu(slot); });
  }
  QuestGuide::getInstance()->HideArrowPositon();
  OpenStoryQuestMenu(slot);
}

void QuestWindows::OpenStoryQuestMenu(int slot) {
  if (!quests().get_cur_quest(slot)) return;
  if (!quests().isTutorialSlot(slot)) {
    Screen::show<GameSceneQuest>(slot);
    return;
  }
  questMessages::showTutorialPage(slot);
  quests().setState(slot, QuestBook::showingTutorialPage);
}

void QuestWindows::OpenTutorial(int slot) { openMessage(questMessages::showGuideTalk, slot, QuestBook::showingTalk); }

void QuestWindows::OpenReward(int slot) { openMessage(questMessages::showReward, slot, QuestBook::showingReward); }

void QuestWindows::updateArrow(bool isNeeded) {
  if (isNeeded) QuestGuide::getInstance()->SetArrowPosition();
  else QuestGuide::getInstance()->HideArrowPositon();
}
