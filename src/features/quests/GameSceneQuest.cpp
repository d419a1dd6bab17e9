#include "src/features/quests/GameSceneQuest.h"

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/Price.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/QuestChains.h"
#include "src/features/quests/goToWork.h"
#include "src/features/quests/storyPictures.h"
#include "src/ui/Purse.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, softBrown{136, 104, 67};
constexpr float ground = 5;  // the height at which a character stands

QuestBook& quests() { return *QuestBook::getInstance(); }

constexpr const char* scripts[] = {"UI_Resources/quest_friendepisode.xml", "UI_Resources/quest_mystory.xml",
                                   "UI_Resources/quest_substory.xml", "UI_Resources/quest_evestory.xml"};

bool isLong(const QuestGoal& goal) { return goal.value >= 10; }

std::string progressOf(const QuestGoal& goal) {
  return MakeStr(isLong(goal) && !goal.isReached() ? "%02d/%02d" : "%d / %d", goal.progress, goal.value);
}

}  // namespace

GameSceneQuest* GameSceneQuest::create(int slot) {
  return quests().get_cur_quest(slot) ? new GameSceneQuest(slot) : nullptr;
}

GameSceneQuest::Type GameSceneQuest::typeOf(int slot) {
  if (slot == questSlots::main) return own;
  if (slot == questSlots::event) return event;
  return questSlots::isExtra(slot) ? extra : friends;
}

GameSceneQuest::GameSceneQuest(int slot) : slot_(slot), type_(typeOf(slot)) {
  playEffect(ZupSoundManager::popup);
  const QuestData& quest = *quests().get_cur_quest(slot);
  load(scripts[type_]);
  addChild(new Purse({Money::gold, Money::cash}));
  addTexts(quest);
  for (int i = 0; i < 2; ++i)
    if (quest.goals[i].exists()) addGoal(i, quest.goals[i]);
  if (type_ == friends) addPhoto(quest);
  show(quest);
}

void GameSceneQuest::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  const QuestData& quest = *quests().get_cur_quest(slot_);
  if (id == "btn_close") addButton(id, {this, &GameSceneQuest::BackToGamePlay});
  else if (id == "btn_ok") addButton(id, {this, &GameSceneQuest::onBtnOk}, "확인", 14);
  else if (id == "sp_l_compl") stamp_ = createSprite(id, 62);
  else if (id == "sp_light") light_ = createSprite(id);
  else if (id == "sp_teller") storyPictures::addTeller(*this, quest.rewardNpc, storyPictures::right, ground);
  else if (id == "sp_name") storyPictures::write(quest.rewardNpcName, createSprite(id, 61));
  else if (id == "sp_r_compl") goals_[0].done = createSprite(id, 60);
  else if (id == "sp_r_compl1") goals_[1].done = createSprite(id, 60);
  else if (id.ends_with('1')) createGoalControl(id, goals_[0], quest.goals[0]);
  else if (id.ends_with('2')) createGoalControl(id, goals_[1], quest.goals[1]);
  else if (!id.starts_with("sp_re_") || id == storyPictures::rewardIcon(quest.rewardType)) createSprite(id);
}

void GameSceneQuest::createGoalControl(const std::string& id, GoalPanel& panel, const QuestGoal& goal) {
  if (!goal.exists()) return;
  if (id.starts_with("btn_comp")) panel.finish = addButton(id, {this, &GameSceneQuest::onBtnCompleted});
  else if (!id.starts_with("btn_goto")) createSprite(id);
  else if (goToWork::isPossible(goal)) panel.go = addButton(id, {this, &GameSceneQuest::onBtnGoto}, "바로가기");
}

void GameSceneQuest::addTexts(const QuestData& quest) {
  constexpr float headWidth = 270, linesWidth = 270, rewardWidth = 118;
  uiutil::fitText(addText(quest.title, 17, white, {10, 303}, {0, 0.5f}), headWidth);
  story_ = storyPictures::addLines(*this, "", 13, ink::brown, linesWidth, {161, 101});
  addText("완료보상", 13, white, {40, 28});
  const bool hasIcon = !storyPictures::rewardIcon(quest.rewardType).empty();
  uiutil::fitText(addText(storyPictures::rewardText(quest.rewardType, quest.rewardValue), 14, {255, 226, 120},
                          {hasIcon ? 106.f : 82.f, 28}, {0, 0.5f}),
                  rewardWidth);
  const EventQuestInfo* festival =
      type_ == event ? EventQuestInfoManger::getInstance()->getItemByLevel(questSlots::eventLevel, 1) : nullptr;
  if (festival) addText(festival->enddate, 11, ink::brown, {397, 243});
}

void GameSceneQuest::addGoal(int number, const QuestGoal& goal) {
  constexpr float width = 146;
  const float middle = number == 0 ? 248.f : 184.f;
  GoalPanel& panel = goals_[number];
  panel.progress = addText("", isLong(goal) ? 17 : 21, white, {39, middle});
  const bool isExplained = type_ == friends && !goal.subject.empty();
  Label* title = addText(goal.title, 13, {105, 63, 15}, {78, isExplained ? middle + 17 : middle}, {0, 0.5f});
  uiutil::fitText(title, width);
  if (isExplained) storyPictures::addLines(*this, goal.subject, 10, softBrown, width, {78, middle + 7}, {0, 1});
  if (panel.finish && goal.cash > 0) addPrice(panel, goal.cash);
  if (panel.finish && !panel.go) panel.finish->setPosition({panel.finish->position().x, middle});
}

void GameSceneQuest::addPrice(GoalPanel& panel, int cash) {
  const float middle = panel.finish->size().height / 2;
  uiutil::addText(*panel.finish, "즉시완료", 11, white, {28, middle});
  uiutil::addPicture(*panel.finish, "cash_m", "UI_Resources/", {59, middle})->setScale(0.45f);
  uiutil::addText(*panel.finish, IntToStr(cash), 11, white, {71, middle});
}

void GameSceneQuest::addPhoto(const QuestData& quest) {
  photo_ = icons::story(quest.image, {363, 70.5f}, 0.48f);
  addChild(photo_, 60);
}

void GameSceneQuest::onEnter() {
  UIBase::onEnter();
  timers::every(0, {this, &GameSceneQuest::follow});
}

/// Updates the window. If the player is paying for a goal, it only counts as reached when the server has agreed.
void GameSceneQuest::follow() {
  const QuestData* quest = quests().get_cur_quest(slot_);
  if (quest && quests().state(slot_) != QuestBook::waitingForServer) show(*quest);
}

void GameSceneQuest::show(const QuestData& quest) {
  constexpr float width = 50;
  for (int i = 0; i < 2; ++i) {
    const QuestGoal& goal = quest.goals[i];
    const GoalPanel& panel = goals_[i];
    const bool isOpen = goal.exists() && !goal.isReached();
    if (panel.progress) {
      panel.progress->setText(progressOf(goal));
      uiutil::fitText(panel.progress, width);
    }
    if (panel.finish) panel.finish->setVisible(isOpen && goal.cash > 0);
    if (panel.go) panel.go->setVisible(isOpen);
    if (panel.done) panel.done->setVisible(goal.exists() && !isOpen);
  }
  // When the quest is complete, the end of the story is shown instead of its beginning.
  if (const QuestMentData* ment = quests().ment(slot_))
    story_->setText(quest.isComplete() ? ment->after : ment->before);
  for (const Ptr<Sprite>& part : {stamp_, light_})
    if (part) part->setVisible(quest.isComplete());
  constexpr Color grey{128, 128, 128};
  if (photo_ && photo_->sprite()) photo_->sprite()->setColor(quest.isComplete() ? grey : white);
}

// What the player touches

void GameSceneQuest::BackToGamePlay() {
  playEffect(ZupSoundManager::click);
  close();
}

void GameSceneQuest::close() {
  returnToShop();
  quests().Change_Quest_Read(slot_);
}

void GameSceneQuest::onBtnOk() {
  playEffect(ZupSoundManager::popup);
  close();
  if (!quests().IsQuestOK(slot_)) return;
  quests().setState(slot_, QuestBook::openReward);
  quests().Change_Quest_Now();
}

void GameSceneQuest::onBtnCompleted(ZupSpriteTouch* button) {
  playEffect(ZupSoundManager::click);
  const int number = button == goals_[0].finish.get() ? 0 : 1;
  const QuestData* quest = quests().get_cur_quest(slot_);
  if (!quest || quests().state(slot_) == QuestBook::waitingForServer) return;
  const Price price{Money::cash, quest->goals[number].cash};
  if (price.canPay()) quests().Update_Quest_Cash(slot_, number + 1);
  else price.offerMore();
}

void GameSceneQuest::onBtnGoto(ZupSpriteTouch* button) {
  const QuestData* quest = quests().get_cur_quest(slot_);
  if (!quest) return;
  const QuestGoal goal = quest->goals[button == goals_[0].go.get() ? 0 : 1];
  if (!goToWork::isPossible(goal)) return;
  close();
  goToWork::open(goal);
}
