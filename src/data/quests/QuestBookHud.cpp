#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/GameScene.h"
#include "src/play/hud/UIMenuQuest.h"
#include "src/play/hud/UIQuestState.h"

namespace {

constexpr int widgetZ = 5, widgetTag = 70;

void addToPlay(Node* widget) {
  GameScene* play = ZupUtility::getGameScene();
  if (play && !widget->parent()) play->addChild(widget, widgetZ, widgetTag);
}

}  // namespace

void QuestBook::PageChange() {
  if (IsOnTutorial()) return;
  icons_.showNext();
  arrangeIcons();
}

void QuestBook::PageChangeUp() {
  if (IsOnTutorial()) return;
  icons_.showPrevious();
  arrangeIcons();
}

void QuestBook::ShowMenuQuest(bool slideIn) {
  areIconsShown_ = true;
  for (Slot& slot : slots_) {
    if (!slot.button) continue;
    addToPlay(slot.button);
    if (slideIn) slot.button->slideIn();
    slot.button->setVisibleQuestBtn(!isVisitingFriend());
    showBalloon(slot);
  }
}

void QuestBook::HideMenuQuest() {
  areIconsShown_ = false;
  for (const Slot& slot : slots_)
    if (slot.button) slot.button->removeFromParent();
}

void QuestBook::HideMenuQuestDial() {
  for (Slot& slot : slots_) hideBalloon(slot);
}

void QuestBook::MenuQuestVisible(bool visible) {
  if (isVisitingFriend()) return;
  SetVisible_Icon_menu_quest(visible);
  for (const Slot& slot : slots_)
    if (slot.balloon) slot.balloon->SetVisibleAllIcon(visible);
  if (visible) arrangeIcons();
}

void QuestBook::SetVisible_Icon_menu_quest(bool visible) {
  areIconsShown_ = visible;
  for (const Slot& slot : slots_)
    if (slot.button) slot.button->setVisibleQuestBtn(visible);
}

void QuestBook::showIcon(Slot& slot) {
  const int place = icons_.add(slot.number);
  hideIcon(slot);
  slot.button = new UIMenuQuest(slot.number);
  addToPlay(slot.button);
  slot.button->SetPosArrage(place);
  if (!areIconsShown_ || isVisitingFriend()) slot.button->setVisibleQuestBtn(false);
  showBalloon(slot);
}

void QuestBook::showBalloon(Slot& slot) {
  hideBalloon(slot);
  const GameScene* play = ZupUtility::getGameScene();
  if (!slot.button || !play || !areIconsShown_ || play->getM_isInteriorMode()) return;
  const QuestData& quest = *slot.quest;
  const UIQuestState::Kind kind = !quest.isRead        ? UIQuestState::fresh
                                  : quest.isComplete() ? UIQuestState::complete
                                                       : UIQuestState::inProgress;
  const int place = icons_.placeOf(slot.number);
  const Point highest{45, 205};
  constexpr float step = 52;
  slot.balloon = new UIQuestState(slot.number);
  addToPlay(slot.balloon);
  slot.balloon->AddSprite();
  slot.balloon->setMoveAni(kind, highest - Point{0, step * static_cast<float>((place - 1) % QuestIcons::perPage)});
  slot.balloon->SetPosArrage(place);
  if (isVisitingFriend()) slot.balloon->SetVisibleAllIcon(false);
  constexpr int newQuest = 194;
  if (kind == UIQuestState::fresh) ZupSoundManager::sharedData()->PlaySoundEffecIdx(newQuest);
}

void QuestBook::hideBalloon(Slot& slot) {
  if (slot.balloon) slot.balloon->removeFromParent();
  slot.balloon = nullptr;
}

void QuestBook::hideIcon(Slot& slot) {
  hideBalloon(slot);
  if (slot.button) slot.button->removeFromParent();
  slot.button = nullptr;
}

void QuestBook::removeIcon(Slot& slot) {
  hideIcon(slot);
  icons_.remove(slot.number);
}

void QuestBook::makeRoomForIcon(bool keepCompleted) {
  icons_.makeRoom([&](int slot) { return slot == questSlots::event || (keepCompleted && IsQuestOK(slot)); });
  arrangeIcons();
}

void QuestBook::arrangeIcons() {
  for (const Slot& slot : slots_) {
    const int place = icons_.placeOf(slot.number);
    if (slot.button) slot.button->SetPosArrage(place);
    if (slot.balloon) slot.balloon->SetPosArrage(place);
  }
}
