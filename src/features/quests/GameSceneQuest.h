#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class CDownloadObjIcon;
struct QuestData;
struct QuestGoal;

/// The window of a quest: its story, its goals and its reward. A goal can have a button that leads to the screen
/// where the player can work on it, and a button that completes it for cash. The window updates itself in every
/// frame.
class GameSceneQuest : public UIBase {
 public:
  static constexpr int screenState = inFront::quest;

  /// `slot` is the number of one of the player's quests (QuestSlots.h). Returns null if the slot is empty.
  static GameSceneQuest* create(int slot);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  /// What the quest belongs to. The friends in stories are characters of the game, not players.
  enum Type { friendStory, mainStory, extraQuest, eventQuest };
  /// What the window shows for one goal. `finishButton` completes it for cash, `goalScreenButton` leads to the screen
  /// where the player can work on it.
  struct GoalPanel {
    Ptr<Label> progressLabel;
    Ptr<cUIButton> finishButton, goalScreenButton;
    Ptr<Sprite> doneStamp;
  };

  explicit GameSceneQuest(int slot);
  static Type typeOf(int slot);

  void createGoalControl(const std::string& id, GoalPanel& panel, const QuestGoal& goal);
  void addTexts(const QuestData& quest);
  void addGoal(int index, const QuestGoal& goal);
  void writePriceOnButton(GoalPanel& panel, int cash);
  void addPhoto(const QuestData& quest);

  void update();
  void showQuestProgress(const QuestData& quest);

  /// Closes the window. The quest counts as accepted from then on.
  void closeAndAcceptQuest();
  /// Closes the window. If all goals are reached, the reward follows.
  void onBtnOk();
  void completeGoalForCash(ZupSpriteTouch* button);
  void openScreenForGoal(ZupSpriteTouch* button);

  const int slot_;
  const Type questType_;
  std::array<GoalPanel, 2> goalPanels_;
  Ptr<Label> storyLabel_;
  // These three only exist if the quest belongs to a friend's story. The stamp and its light appear when the quest is
  // complete.
  Ptr<CDownloadObjIcon> photo_;
  Ptr<Sprite> completeStamp_, completeLight_;
};
