#include "src/play/hud/UIQuestState.h"

#include "engine/Actions.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/PlayState.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/hud/QuestPlaces.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

constexpr float xBesideButton = 45;

/// Adds a picture whose left edge is at `x`.
Sprite* addPicture(Node& parent, const char* image, float x) {
  Sprite* picture = uiutil::addPicture(parent, image, "UI_Resources/Image_UI_Quest/", {x, 0});
  picture->setAnchor({0, 0.5f});
  return picture;
}

/// Writes the title of a goal and its progress, such as (2/5), into the balloon.
void addGoal(Node& balloon, const QuestGoal& goal, float y) {
  constexpr int fontSize = 9;
  uiutil::addText(balloon, goal.title, fontSize, {68, 55, 39}, {14, y}, {0, 0});
  uiutil::addText(balloon, MakeStr("(%d/%d)", goal.progress, goal.requiredCount), fontSize, {202, 111, 0}, {158, y},
                  {1, 0});
}

}  // namespace

UIQuestState::UIQuestState(int slot, Kind kind) {
  if (kind == inProgress) addProgress(slot);
  else addArrow(kind == unread ? "arrow_new-hd" : "arrow_complete-hd");
}

void UIQuestState::addArrow(const char* image) {
  constexpr float seconds = 0.5f;
  constexpr Point hopOffset{15, 0};
  Sprite* arrow = addPicture(*this, image, 0);
  arrow->run(actions::repeatForever(
      actions::sequence({actions::moveBy(seconds, hopOffset), actions::moveBy(seconds, hopOffset * -1)})));
  arrowArea_ = {arrow->size().width + hopOffset.x, arrow->size().height};
}

void UIQuestState::addProgress(int slot) {
  constexpr float secondsShown = 5;
  Sprite* balloon = addPicture(*this, "quest_bubble_progress-hd", 12);
  const auto& [first, second] = QuestBook::getInstance()->get_cur_quest(slot)->goals;
  addGoal(*balloon, first, second.exists() ? 17 : 13.25f);
  if (second.exists()) addGoal(*balloon, second, 6);
  run(actions::sequence({actions::delay(secondsShown), actions::removeNode()}));
}

void UIQuestState::onEnter() { timers::callEvery(timers::eachFrame, {this, &UIQuestState::updateVisible}); }

void UIQuestState::updateVisible() { setVisible(shouldShow_ && isOnCurrentPage_ && !isVisitingFriend()); }

void UIQuestState::SetPosArrage(int place, bool isOnCurrentPage) {
  isOnCurrentPage_ = isOnCurrentPage;
  setPosition({xBesideButton, QuestPlaces::yOfPlace(place)});
  updateVisible();
}

void UIQuestState::SetVisibleAllIcon(bool visible) {
  shouldShow_ = visible;
  updateVisible();
}
