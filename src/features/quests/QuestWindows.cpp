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

QuestBook& questBook() { return *QuestBook::getInstance(); }

const Screen questScreen({.state = inFront::quest, .coversShop = true, .open = [](const Screen::Arguments& slot) {
                            windows.OpenQuestIconMenu(slot[0]);
                          }});

/// Whether the shop is in front, without any window. PlayState::isShopInFront() allows one window: the notice that a
/// licence can be levelled up.
bool isPlainShopInFront() { return ZupUtility::getGamePopupState() == inFront::shop; }

/// Whether the daily bonus was given or refused. Until then, quests open no windows, because the bonus comes first.
bool isDailyBonusHandled() { return StateManager::sharedManager()->state.isDailyBonusHandled; }

/// Closes the main menu. Returns false if it wasn't open.
bool closeMenuIfOpen(GameScene& gameScene) {
  if (PlayState::current().menu == PlayState::noMenu) return false;
  gameScene.getGameUI()->closeMenu();
  gameScene.setGamePopupState(inFront::shop);
  return true;
}

/// Opens a message of the guide, and changes the quest's state. Does nothing while another window is open. The quest
/// then keeps its state, so the quest book asks for the message again later.
void showGuideMessage(void (*show)(int slot), int slot, QuestBook::State nextState) {
  if (!isPlainShopInFront()) return;
  show(slot);
  questBook().setState(slot, nextState);
}

}  // namespace

QuestWindows* QuestWindows::getInstance() { return &windows; }

void QuestWindows::OpenQuestIconMenu(int slot) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene || !questBook().get_cur_quest(slot) || closeMenuIfOpen(*gameScene)) return;
  if (!PlayState::current().isShopInFront()) return;
  gameScene->setGamePopupState(inFront::shop);  // closes the notice that a licence can be levelled up
  // Only the stories of friends have episodes.
  if (slot == questSlots::main || !questSlots::isStory(slot)) return OpenQuestMenu(slot);
  if (isDailyBonusHandled()) Screen::show<CPannelQuestEpisode>(slot);
}

void QuestWindows::OpenQuestMenu(int slot) {
  const GameScene* gameScene = ZupUtility::getGameScene();
  const QuestData* quest = questBook().get_cur_quest(slot);
  if (!gameScene || !quest || isVisitingFriend()) return;
  if (PlayState::current().isFriendListOpen)
    callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/true);
  if (!isPlainShopInFront()) return;
  if (!questBook().isTutorialSlot(slot)) {
    if (!isDailyBonusHandled()) return;
    if (!quest->isAccepted) return CPannelQuestNpcTalk::tellStory(slot, [=, this] { OpenStoryQuestMenu(slot); });
  }
  QuestGuide::getInstance()->HideArrowPositon();
  OpenStoryQuestMenu(slot);
}

/// Quests of the tutorial have a page of the guide instead of a window.
void QuestWindows::OpenStoryQuestMenu(int slot) {
  if (!questBook().get_cur_quest(slot)) return;
  if (!questBook().isTutorialSlot(slot)) {
    Screen::show<GameSceneQuest>(slot);
    return;
  }
  questMessages::showTutorialPage(slot);
  questBook().setState(slot, QuestBook::showingTutorialPage);
}

void QuestWindows::OpenTutorial(int slot) {
  showGuideMessage(questMessages::showGuideTalk, slot, QuestBook::showingTalk);
}

void QuestWindows::OpenReward(int slot) {
  showGuideMessage(questMessages::showReward, slot, QuestBook::showingReward);
}

void QuestWindows::updateArrow(bool isNeeded) {
  if (isNeeded) QuestGuide::getInstance()->SetArrowPosition();
  else QuestGuide::getInstance()->HideArrowPositon();
}
