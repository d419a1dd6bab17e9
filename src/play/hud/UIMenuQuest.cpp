#include "src/play/hud/UIMenuQuest.h"

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/hud/HudParts.h"
#include "src/play/hud/QuestPlaces.h"
#include "src/ui/Screen.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

constexpr float shownX = 25;
constexpr float hiddenX = -75;
constexpr char folder[] = "UI_Resources/story_image/";

}  // namespace

UIMenuQuest::UIMenuQuest(int slot)
    : cUIButtonAction(folder + QuestBook::getInstance()->get_cur_quest(slot)->icon), slot(slot) {
  showRewardGiver();
  setCallback({this, &UIMenuQuest::onBtnQuest});
}

/// Shows the face of the person who gives the quest's reward. The quest's own picture becomes a small badge on the
/// face.
void UIMenuQuest::showRewardGiver() {
  const QuestData& quest = *QuestBook::getInstance()->get_cur_quest(slot);
  Texture* face = ZupUtility::initTexture("face_" + IntToStr(quest.rewardGiverNumber), folder);
  if (!face) return;
  setTexture(face);
  uiutil::addPicture(*this, quest.icon, folder, {37, 12})->setScale(0.46f);
}

void UIMenuQuest::onEnter() {
  cUIButtonAction::onEnter();
  timers::callEvery(timers::eachFrame, {this, &UIMenuQuest::poll});
}

void UIMenuQuest::SetPosArrage(int place, bool isOnCurrentPage) {
  stopActions();
  isOnCurrentPage_ = isOnCurrentPage;
  setPosition({isOnCurrentPage ? shownX : hiddenX, QuestPlaces::yOfPlace(place)});
  updateVisible();
}

void UIMenuQuest::setVisibleQuestBtn(bool visible) {
  shouldShow_ = visible;
  updateVisible();
}

void UIMenuQuest::updateVisible() { setVisible(shouldShow_ && isOnCurrentPage_ && !isVisitingFriend()); }

void UIMenuQuest::setArrowTouchArea(Size arrowArea) {
  setExtraTapArea({size().width, (size().height - arrowArea.height) / 2, arrowArea.width, arrowArea.height});
}

void UIMenuQuest::poll() {
  updateVisible();
  const PlayState& playState = PlayState::current();
  if (playState.isShopInFront() && !isHudMenuOpen()) isSelected();  // calls onBtnQuest() after a tap
  else setUnselected();
}

/// Opens the quest's window. First, ReComputeQuest() counts what the player already has for the quest's goals. If
/// that changes the progress, the server has to store it before the window can open, so the player has to tap again.
void UIMenuQuest::onBtnQuest() {
  QuestBook& quests = *QuestBook::getInstance();
  // Here, `inProgress` includes new quests, and completed ones after the tutorial. In the other states, the QuestBook
  // opens a window itself, or waits for something.
  if (quests.state(slot) != QuestBook::inProgress || quests.ReComputeQuest(slot)) return;
  Screen::open(inFront::quest, {slot});
}
