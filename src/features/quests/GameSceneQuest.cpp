#include "src/features/quests/GameSceneQuest.h"

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/Price.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/QuestChains.h"
#include "src/features/quests/goalScreen.h"
#include "src/features/quests/questWindowParts.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, softBrown{136, 104, 67};
constexpr float characterHeight = 5;  // points between the lower edge of the window and the character
constexpr int photoZ = 60, doneStampZ = 60, nameZ = 61, questStampZ = 62;

constexpr int goalCount = 2;  // some quests only have the first goal

QuestBook& questBook() { return *QuestBook::getInstance(); }

/// The layout scripts, in the order of GameSceneQuest::Type.
constexpr const char* layoutScripts[] = {"UI_Resources/quest_friendepisode.xml", "UI_Resources/quest_mystory.xml",
                                         "UI_Resources/quest_substory.xml", "UI_Resources/quest_evestory.xml"};

bool hasTwoDigits(const QuestGoal& goal) { return goal.requiredCount >= 10; }

/// Returns a text such as "3 / 5". If the goal has two digits, the progress gets two digits as well, as in "03/12".
/// The progress of a reached goal has two digits anyway.
std::string progressText(const QuestGoal& goal) {
  return MakeStr(hasTwoDigits(goal) && !goal.isReached() ? "%02d/%02d" : "%d / %d", goal.progress,
                 goal.requiredCount);
}

}  // namespace

GameSceneQuest* GameSceneQuest::create(int slot) {
  return questBook().get_cur_quest(slot) ? new GameSceneQuest(slot) : nullptr;
}

GameSceneQuest::Type GameSceneQuest::typeOf(int slot) {
  if (slot == questSlots::main) return mainStory;
  if (slot == questSlots::event) return eventQuest;
  return questSlots::isExtra(slot) ? extraQuest : friendStory;
}

GameSceneQuest::GameSceneQuest(int slot) : slot_(slot), questType_(typeOf(slot)) {
  playEffect(ZupSoundManager::openedOrClosed);
  const QuestData& quest = *questBook().get_cur_quest(slot);
  load(layoutScripts[questType_]);
  addChild(new MoneyDisplay({Money::gold, Money::cash}));
  addTexts(quest);
  for (int i = 0; i < goalCount; ++i)
    if (quest.goals[i].exists()) addGoal(i, quest.goals[i]);
  if (questType_ == friendStory) addPhoto(quest);
  showQuestProgress(quest);
}

void GameSceneQuest::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  const QuestData& quest = *questBook().get_cur_quest(slot_);
  if (id == "btn_close") addButton(id, {this, &GameSceneQuest::BackToGamePlay});
  else if (id == "btn_ok") addButton(id, {this, &GameSceneQuest::onBtnOk}, "확인", 14);
  else if (id == "sp_l_compl") completeStamp_ = createSprite(id, questStampZ);
  else if (id == "sp_light") completeLight_ = createSprite(id);
  else if (id == "sp_teller")
    questWindowParts::addCharacter(*this, quest.rewardGiverNumber, questWindowParts::right, characterHeight);
  else if (id == "sp_name") questWindowParts::writeName(quest.rewardGiverName, createSprite(id, nameZ));
  else if (id == "sp_r_compl") goalPanels_[0].doneStamp = createSprite(id, doneStampZ);
  else if (id == "sp_r_compl1") goalPanels_[1].doneStamp = createSprite(id, doneStampZ);
  else if (id.ends_with('1')) createGoalControl(id, goalPanels_[0], quest.goals[0]);
  else if (id.ends_with('2')) createGoalControl(id, goalPanels_[1], quest.goals[1]);
  // Of the reward icons, whose ids begin with "sp_re_", only the one for this quest is created.
  else if (!id.starts_with("sp_re_") || id == questWindowParts::rewardIconId(quest.rewardType)) createSprite(id);
}

void GameSceneQuest::createGoalControl(const std::string& id, GoalPanel& panel, const QuestGoal& goal) {
  if (!goal.exists()) return;
  if (id.starts_with("btn_comp")) panel.finishButton = addButton(id, {this, &GameSceneQuest::completeGoalForCash});
  else if (!id.starts_with("btn_goto")) createSprite(id);
  else if (goalScreen::exists(goal))
    panel.goalScreenButton = addButton(id, {this, &GameSceneQuest::openScreenForGoal}, "바로가기");
}

void GameSceneQuest::addTexts(const QuestData& quest) {
  constexpr float titleWidth = 270, storyWidth = 270, rewardWidth = 118;
  uiutil::fitText(addText(quest.title, 17, white, {10, 303}, {0, 0.5f}), titleWidth);
  storyLabel_ = questWindowParts::addWrappedText(*this, "", 13, textColors::brown, storyWidth, {161, 101});
  addText("완료보상", 13, white, {40, 28});
  const bool hasIcon = !questWindowParts::rewardIconId(quest.rewardType).empty();
  uiutil::fitText(addText(questWindowParts::rewardText(quest.rewardType, quest.rewardValue), 14, {255, 226, 120},
                          {hasIcon ? 106.f : 82.f, 28}, {0, 0.5f}),
                  rewardWidth);
  // The table of event quests has only one line. It says until when the current event lasts.
  constexpr int eventLine = 1;
  const EventQuestInfo* eventInfo = questType_ == eventQuest ? EventQuestInfoManger::getInstance()->getItemByLevel(
                                                                   questSlots::eventTableLevel, eventLine)
                                                             : nullptr;
  if (eventInfo) addText(eventInfo->endDate, 11, textColors::brown, {397, 243});
}

void GameSceneQuest::addGoal(int index, const QuestGoal& goal) {
  constexpr float textWidth = 146;
  const float middleY = index == 0 ? 248.f : 184.f;
  GoalPanel& panel = goalPanels_[index];
  panel.progressLabel = addText("", hasTwoDigits(goal) ? 17 : 21, white, {39, middleY});
  const bool hasInstructions = questType_ == friendStory && !goal.instructions.empty();
  Label* title = addText(goal.title, 13, {105, 63, 15}, {78, hasInstructions ? middleY + 17 : middleY}, {0, 0.5f});
  uiutil::fitText(title, textWidth);
  if (hasInstructions)
    questWindowParts::addWrappedText(*this, goal.instructions, 10, softBrown, textWidth, {78, middleY + 7}, {0, 1});
  if (panel.finishButton && goal.cashToFinish > 0) writePriceOnButton(panel, goal.cashToFinish);
  // If there is only one button, it is in the middle of the goal's panel.
  if (panel.finishButton && !panel.goalScreenButton)
    panel.finishButton->setPosition({panel.finishButton->position().x, middleY});
}

void GameSceneQuest::writePriceOnButton(GoalPanel& panel, int cash) {
  const float middleY = panel.finishButton->size().height / 2;
  uiutil::addText(*panel.finishButton, "즉시완료", 11, white, {28, middleY});
  uiutil::addPicture(*panel.finishButton, "cash_m", "UI_Resources/", {59, middleY})->setScale(0.45f);
  uiutil::addText(*panel.finishButton, IntToStr(cash), 11, white, {71, middleY});
}

void GameSceneQuest::addPhoto(const QuestData& quest) {
  photo_ = icons::quest(quest.image, {363, 70.5f}, 0.48f);
  addChild(photo_, photoZ);
}

void GameSceneQuest::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &GameSceneQuest::update});
}

/// Shows the latest progress. While the player pays for a goal, nothing changes until the server has accepted the
/// payment.
void GameSceneQuest::update() {
  const QuestData* quest = questBook().get_cur_quest(slot_);
  if (quest && questBook().state(slot_) != QuestBook::waitingForServer) showQuestProgress(*quest);
}

void GameSceneQuest::showQuestProgress(const QuestData& quest) {
  constexpr float progressWidth = 50;
  for (int i = 0; i < goalCount; ++i) {
    const QuestGoal& goal = quest.goals[i];
    const GoalPanel& panel = goalPanels_[i];
    const bool isUnfinished = goal.exists() && !goal.isReached();
    if (panel.progressLabel) {
      panel.progressLabel->setText(progressText(goal));
      uiutil::fitText(panel.progressLabel, progressWidth);
    }
    if (panel.finishButton) panel.finishButton->setVisible(isUnfinished && goal.cashToFinish > 0);
    if (panel.goalScreenButton) panel.goalScreenButton->setVisible(isUnfinished);
    if (panel.doneStamp) panel.doneStamp->setVisible(goal.exists() && !isUnfinished);
  }
  // When the quest is complete, the end of the story is shown instead of its beginning.
  if (const QuestMentData* storyTexts = questBook().questTexts(slot_))
    storyLabel_->setText(quest.isComplete() ? storyTexts->textAfter : storyTexts->textBefore);
  for (const Ptr<Sprite>& part : {completeStamp_, completeLight_})
    if (part) part->setVisible(quest.isComplete());
  constexpr Color grey{128, 128, 128};
  if (photo_ && photo_->sprite()) photo_->sprite()->setColor(quest.isComplete() ? grey : white);
}

void GameSceneQuest::BackToGamePlay() {
  playEffect(ZupSoundManager::click);
  closeAndAcceptQuest();
}

void GameSceneQuest::closeAndAcceptQuest() {
  returnToShop();
  questBook().Change_Quest_Read(slot_);
}

void GameSceneQuest::onBtnOk() {
  playEffect(ZupSoundManager::openedOrClosed);
  closeAndAcceptQuest();
  if (!questBook().IsQuestOK(slot_)) return;
  questBook().setState(slot_, QuestBook::mustShowReward);
  questBook().Change_Quest_Now();  // handles the new state without waiting
}

void GameSceneQuest::completeGoalForCash(ZupSpriteTouch* button) {
  playEffect(ZupSoundManager::click);
  const int index = button == goalPanels_[0].finishButton.get() ? 0 : 1;
  const QuestData* quest = questBook().get_cur_quest(slot_);
  if (!quest || questBook().state(slot_) == QuestBook::waitingForServer) return;
  const Price price{Money::cash, quest->goals[index].cashToFinish};
  if (price.canPay()) questBook().Update_Quest_Cash(slot_, /*goal=*/index + 1);
  else price.offerMoreMoney();
}

void GameSceneQuest::openScreenForGoal(ZupSpriteTouch* button) {
  const QuestData* quest = questBook().get_cur_quest(slot_);
  if (!quest) return;
  const QuestGoal goal = quest->goals[button == goalPanels_[0].goalScreenButton.get() ? 0 : 1];
  if (!goalScreen::exists(goal)) return;
  closeAndAcceptQuest();
  goalScreen::open(goal);
}
