#include "src/play/hud/QuestHud.h"

#include <utility>

#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/ui/PlayStage.h"

namespace {

/// Adds a widget to the play scene, unless it is already there. Nothing looks for tag 70, so many widgets have it.
void addToPlay(Node* widget, int z = stageOrder::quests, int tag = 70) {
  PlayStage* stage = PlayStage::current();
  if (stage && !widget->parent()) stage->addChild(widget, z, tag);
}

enum Rank { newExtraQuest, begunExtraQuest, storyQuest };

Rank rankOf(int slot) {
  if (questSlots::isStory(slot)) return storyQuest;
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(slot);
  return quest && quest->isAccepted ? begunExtraQuest : newExtraQuest;
}

}  // namespace

QuestHud* QuestHud::getInstance() {
  static auto& hud = *new QuestHud;
  return &hud;
}

void QuestHud::update() {
  if (!pageArrows_) pageArrows_ = new UIQuestArrow;
  addToPlay(pageArrows_, stageOrder::hud, UIQuestArrow::screenState);
  bool isChanged = removeFinished();
  // Each new button is put at the top, above the earlier ones. So the most important quests are added last.
  for (const Rank rank : {newExtraQuest, begunExtraQuest, storyQuest})
    for (int slot = 1; slot <= questSlots::count; ++slot)
      if (rankOf(slot) == rank) isChanged |= updateButton(slot);
  if (isChanged) placeAllIcons();
}

void QuestHud::clear() {
  HideMenuQuest();
  HideMenuQuestDial();
  if (pageArrows_) pageArrows_->removeFromParent();
  *this = {};
}

QuestHud::BalloonContent QuestHud::balloonContentOf(int slot) {
  const QuestData& quest = *QuestBook::getInstance()->get_cur_quest(slot);
  return {.kind = !quest.isAccepted    ? UIQuestState::unread
                  : quest.isComplete() ? UIQuestState::complete
                                       : UIQuestState::inProgress,
          .progress = {quest.goals[0].progress, quest.goals[1].progress}};
}

bool QuestHud::removeFinished() {
  const auto gone = std::erase_if(icons_, [&](const auto& entry) {
    const auto& [slot, icon] = entry;
    if (QuestBook::getInstance()->isShown(slot)) return false;
    icon.button->removeFromParent();
    if (icon.balloon) icon.balloon->removeFromParent();
    places_.remove(slot);
    return true;
  });
  if (gone) places_.closeGaps();
  return gone > 0;
}

/// Updates a quest's button. Returns whether the button's place has changed.
bool QuestHud::updateButton(int slot) {
  const QuestBook& quests = *QuestBook::getInstance();
  if (!quests.isShown(slot)) return false;
  const auto [entry, isNew] = icons_.try_emplace(slot);
  Icon& icon = entry->second;
  if (!isNew && quests.state(slot) == QuestBook::waitingForServer) return false;  // the server may still refuse
  const BalloonContent before = std::exchange(icon.content, balloonContentOf(slot));
  if (!isNew && icon.content == before) return false;

  const bool isJustDone = !isNew && icon.content.kind == UIQuestState::complete && before.kind != icon.content.kind;
  if (isNew || isJustDone) moveToFirstPlace(slot, isNew && slot == questSlots::event);
  if (isNew) {
    icon.button = new UIMenuQuest(slot);
    addToPlay(icon.button);
    icon.button->setVisibleQuestBtn(areButtonsShown_);
  }
  showBalloon(slot, icon);
  return isNew || isJustDone;
}

/// Moves a quest's button to the first place, and the others down. The event's button keeps its place. The buttons of
/// completed quests move only if `passesCompleted` is true.
void QuestHud::moveToFirstPlace(int slot, bool passesCompleted) {
  places_.remove(slot);
  places_.freeFirstPlace([&](int other) {
    return other == questSlots::event || (!passesCompleted && QuestBook::getInstance()->IsQuestOK(other));
  });
  places_.add(slot);
}

void QuestHud::showBalloon(int slot, Icon& icon) {
  hideBalloon(icon);
  if (PlayState::current().isFurnishingShop) return;
  icon.balloon = new UIQuestState(slot, icon.content.kind);
  icon.balloon->SetVisibleAllIcon(areButtonsShown_);
  icon.button->setArrowTouchArea(icon.balloon->arrowArea());
  addToPlay(icon.balloon);
  placeIcon(slot, icon);
  constexpr int newQuestSound = 194;
  if (icon.content.kind == UIQuestState::unread) playEffect(newQuestSound);
}

void QuestHud::hideBalloon(Icon& icon) {
  if (icon.balloon) icon.balloon->removeFromParent();
  icon.balloon = nullptr;
}

void QuestHud::placeIcon(int slot, const Icon& icon) const {
  const int number = places_.placeOf(slot);
  icon.button->SetPosArrage(number, places_.isOnPage(number));
  if (icon.balloon) icon.balloon->SetPosArrage(number, places_.isOnPage(number));
}

void QuestHud::placeAllIcons() {
  for (const auto& [slot, icon] : icons_) placeIcon(slot, icon);
}

/// Shows the next page of quests.
void QuestHud::PageChange() {
  if (QuestBook::getInstance()->IsOnTutorial()) return;
  places_.showNext();
  placeAllIcons();
}

/// Shows the previous page of quests.
void QuestHud::PageChangeUp() {
  if (QuestBook::getInstance()->IsOnTutorial()) return;
  places_.showPrevious();
  placeAllIcons();
}

void QuestHud::ShowMenuQuest(bool slideIn) {
  areButtonsShown_ = true;
  for (auto& [slot, icon] : icons_) {
    addToPlay(icon.button);
    if (slideIn) icon.button->slideIn();
    icon.button->setVisibleQuestBtn(true);
    showBalloon(slot, icon);
  }
}

/// Removes the quests' buttons until ShowMenuQuest() is called.
void QuestHud::HideMenuQuest() {
  areButtonsShown_ = false;
  for (const auto& [slot, icon] : icons_) icon.button->removeFromParent();
}

/// Removes the balloons beside the quests' buttons.
void QuestHud::HideMenuQuestDial() {
  for (auto& [slot, icon] : icons_) hideBalloon(icon);
}

/// Shows or hides the buttons and their balloons without removing them.
void QuestHud::MenuQuestVisible(bool visible) {
  areButtonsShown_ = visible;
  for (const auto& [slot, icon] : icons_) {
    icon.button->setVisibleQuestBtn(visible);
    if (icon.balloon) icon.balloon->SetVisibleAllIcon(visible);
  }
  if (visible) placeAllIcons();
}
