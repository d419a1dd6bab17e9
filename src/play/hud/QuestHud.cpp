#include "src/play/hud/QuestHud.h"

#include <utility>

#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/ui/PlayStage.h"

namespace {

/// The tag only matters if other code has to find the widget.
void addToPlay(Node* widget, int z = stageOrder::quests, int tag = 70) {
  PlayStage* stage = PlayStage::current();
  if (stage && !widget->parent()) stage->addChild(widget, z, tag);
}

/// How important a quest is. The most important one comes last.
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
  bool isChanged = removeFinishedQuests();
  // Each new button is put above the earlier ones. So the most important quests are added last.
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

bool QuestHud::removeFinishedQuests() {
  const auto removedCount = std::erase_if(icons_, [&](const auto& entry) {
    const auto& [slot, icon] = entry;
    if (QuestBook::getInstance()->isShown(slot)) return false;
    icon.button->removeFromParent();
    if (icon.balloon) icon.balloon->removeFromParent();
    places_.remove(slot);
    return true;
  });
  if (removedCount) places_.closeGaps();
  return removedCount > 0;
}

/// Returns whether the places of buttons may have changed.
bool QuestHud::updateButton(int slot) {
  const QuestBook& quests = *QuestBook::getInstance();
  if (!quests.isShown(slot)) return false;
  const auto [entry, isNew] = icons_.try_emplace(slot);
  Icon& icon = entry->second;
  if (!isNew && quests.state(slot) == QuestBook::waitingForServer)
    return false;  // the server may still refuse the change
  const BalloonContent before = std::exchange(icon.content, balloonContentOf(slot));
  if (!isNew && icon.content == before) return false;

  const bool isJustCompleted =
      !isNew && icon.content.kind == UIQuestState::complete && before.kind != icon.content.kind;
  if (isNew || isJustCompleted) moveToFirstPlace(slot, isNew && slot == questSlots::event);
  if (isNew) {
    icon.button = new UIMenuQuest(slot);
    addToPlay(icon.button);
    icon.button->setVisibleQuestBtn(areButtonsShown_);
  }
  showBalloon(slot, icon);
  return isNew || isJustCompleted;
}

/// Moves a quest's button up as far as possible, and the buttons below its new place down. The button of an event's
/// quest never moves down. Those of completed quests only do so if `passesCompleted` is true.
void QuestHud::moveToFirstPlace(int slot, bool passesCompleted) {
  places_.remove(slot);
  places_.freeFirstPlace([&](int otherSlot) {
    return otherSlot == questSlots::event || (!passesCompleted && QuestBook::getInstance()->IsQuestOK(otherSlot));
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
  const int place = places_.placeOf(slot);
  icon.button->SetPosArrage(place, places_.isOnCurrentPage(place));
  if (icon.balloon) icon.balloon->SetPosArrage(place, places_.isOnCurrentPage(place));
}

void QuestHud::placeAllIcons() {
  for (const auto& [slot, icon] : icons_) placeIcon(slot, icon);
}

void QuestHud::PageChange() {
  if (QuestBook::getInstance()->IsOnTutorial()) return;
  places_.showNext();
  placeAllIcons();
}

void QuestHud::PageChangeUp() {
  if (QuestBook::getInstance()->IsOnTutorial()) return;
  places_.showPrevious();
  placeAllIcons();
}

void QuestHud::ShowMenuQuest() {
  areButtonsShown_ = true;
  for (auto& [slot, icon] : icons_) {
    addToPlay(icon.button);
    icon.button->setVisibleQuestBtn(true);
    showBalloon(slot, icon);
  }
}

void QuestHud::HideMenuQuest() {
  areButtonsShown_ = false;
  for (const auto& [slot, icon] : icons_) icon.button->removeFromParent();
}

void QuestHud::HideMenuQuestDial() {
  for (auto& [slot, icon] : icons_) hideBalloon(icon);
}

void QuestHud::MenuQuestVisible(bool visible) {
  areButtonsShown_ = visible;
  for (const auto& [slot, icon] : icons_) {
    icon.button->setVisibleQuestBtn(visible);
    if (icon.balloon) icon.balloon->SetVisibleAllIcon(visible);
  }
  if (visible) placeAllIcons();
}
