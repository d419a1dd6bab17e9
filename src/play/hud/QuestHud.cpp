#include "src/play/hud/QuestHud.h"

#include <utility>

#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/ui/PlayStage.h"

namespace {

void addToPlay(Node* widget, int z = stageOrder::quests, int tag = 70) {
  PlayStage* stage = PlayStage::current();
  if (stage && !widget->parent()) stage->addChild(widget, z, tag);
}

enum Rank { newRequest, begunRequest, story };

Rank rankOf(int slot) {
  if (questSlots::isStory(slot)) return story;
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(slot);
  return quest && quest->isRead ? begunRequest : newRequest;
}

}  // namespace

QuestHud* QuestHud::getInstance() {
  static auto& hud = *new QuestHud;
  return &hud;
}

void QuestHud::update() {
  if (!pageArrows_) pageArrows_ = new UIQuestArrow;
  addToPlay(pageArrows_, stageOrder::hud, UIQuestArrow::sceneTag);
  bool isChanged = removeFinished();
  // Each new button goes to the first place. So the most important ones are added last, because at the start all of
  // them are new.
  for (const Rank rank : {newRequest, begunRequest, story})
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
  return {.kind = !quest.isRead        ? UIQuestState::fresh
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
    icon.button->setVisibleQuestBtn(areShown_);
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
  if (PlayState::current().isInteriorMode) return;
  icon.balloon = new UIQuestState(slot, icon.content.kind);
  icon.balloon->SetVisibleAllIcon(areShown_);
  icon.button->setArrowTouchArea(icon.balloon->arrowArea());
  addToPlay(icon.balloon);
  placeIcon(slot, icon);
  constexpr int newQuestSound = 194;
  if (icon.content.kind == UIQuestState::fresh) playEffect(newQuestSound);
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

void QuestHud::ShowMenuQuest(bool slideIn) {
  areShown_ = true;
  for (auto& [slot, icon] : icons_) {
    addToPlay(icon.button);
    if (slideIn) icon.button->slideIn();
    icon.button->setVisibleQuestBtn(true);
    showBalloon(slot, icon);
  }
}

void QuestHud::HideMenuQuest() {
  areShown_ = false;
  for (const auto& [slot, icon] : icons_) icon.button->removeFromParent();
}

void QuestHud::HideMenuQuestDial() {
  for (auto& [slot, icon] : icons_) hideBalloon(icon);
}

void QuestHud::MenuQuestVisible(bool visible) {
  areShown_ = visible;
  for (const auto& [slot, icon] : icons_) {
    icon.button->setVisibleQuestBtn(visible);
    if (icon.balloon) icon.balloon->SetVisibleAllIcon(visible);
  }
  if (visible) placeAllIcons();
}
