#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/StateManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/quests/CPannelQuestEpisode.h"
#include "src/features/quests/CPannelQuestNpcTalk.h"
#include "src/features/quests/GameSceneQuest.h"
#include "src/features/quests/questMessages.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"

namespace {

constexpr int shopInFront = 1;

bool isDayHandled() { return StateManager::sharedManager()->state.isDailyHandled; }

/// Closes what the player has open of the main menu; false when that is nothing.
bool closeMenu(GameScene& play) {
  GameSceneUI& hud = *play.getGameUI();
  if (PlayState::current().isDecoMenuOpen) hud.hideSelDecoAction();
  else if (PlayState::current().isLicenseMenuOpen) hud.hideSelLicenseAction();
  else if (PlayState::current().isOtherMenuOpen) hud.hideSubUIAction();
  else return false;
  hud.addMainMenuTouchDelegate();
  play.setGamePopupState(shopInFront, true, true, false);
  return true;
}

}  // namespace

void QuestBook::OpenQuestIconMenu(int slot) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !get_cur_quest(slot) || closeMenu(*play) || play->getGamePopupState() != shopInFront) return;
  openedSlot_ = slot;
  if (slot == questSlots::main || !questSlots::isStory(slot)) return OpenQuestMenu(slot);
  if (!isDayHandled()) return;
  const int tier = std::max(0, (find(slot)->episode.ep_num - 1) % 3);
  if (CPannelQuestEpisode::open(tier, slot)) setState(slot, inEpisodes);
}

void QuestBook::OpenQuestMenu(int slot) {
  GameScene* play = ZupUtility::getGameScene();
  const QuestData* quest = get_cur_quest(slot);
  if (!play || !quest || play->isVisitingFriend()) return;
  if (PlayState::current().isFriendListOpen) play->getGameUI()->BackToGameFromFriendList(true);
  if (play->getGamePopupState() != shopInFront) return;
  if (!isInTutorial(*find(slot))) {
    if (!isDayHandled()) return;
    if (!quest->isRead && CPannelQuestNpcTalk::open(slot)) return setState(slot, inTalk);
  }
  HideArrowPositon();
  OpenStoryQuestMenu(slot);
}

void QuestBook::OpenStoryQuestMenu(int slot) {
  if (!get_cur_quest(slot)) return;
  enum Type { otherStory, mainStory, extra, event };
  const Type type = slot == questSlots::main    ? mainStory
                    : slot == questSlots::event ? event
                    : questSlots::isExtra(slot) ? extra
                                                : otherStory;
  if (isInTutorial(*find(slot))) questMessages::showPage(slot);
  else if (!GameSceneQuest::open(slot, type)) return;
  openedSlot_ = slot;
  setState(slot, inWindow);
}

void QuestBook::leaveQuestScreen() { setState(openedSlot_, tutorialStep); }
