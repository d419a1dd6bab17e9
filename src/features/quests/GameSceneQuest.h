#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class CDownloadObjIcon;
struct QuestData;
struct QuestGoal;

/// The window of a quest: its story, its goals and its reward. A goal can have a button that leads to the screen
/// where the player can work on it, and a button that completes it for cash. The window reads the quest book in every
/// frame, so nobody needs to report changes to it.
class GameSceneQuest : public UIBase {
 public:
  static constexpr int sceneTag = inFront::quest;

  /// Returns null if there is no quest in the slot.
  static GameSceneQuest* create(int slot);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  /// The kind of story that the quest belongs to.
  enum Type { friendStory, mainStory, extraQuest, eventQuest };
  struct GoalPanel {
    Ptr<Label> progress;
    Ptr<cUIButton> finishButton, goButton;
    Ptr<Sprite> doneStamp;
  };

  explicit GameSceneQuest(int slot);
  static Type typeOf(int slot);

  void createGoalControl(const std::string& id, GoalPanel& panel, const QuestGoal& goal);
  void addTexts(const QuestData& quest);
  void addGoal(int index, const QuestGoal& goal);
  void addPrice(GoalPanel& panel, int cash);
  void addPhoto(const QuestData& quest);

  void update();
  void showQuest(const QuestData& quest);

  void close();
  void onBtnOk();
  void onBtnCompleted(ZupSpriteTouch* button);
  void onBtnGoto(ZupSpriteTouch* button);

  const int slot_;
  const Type type_;
  std::array<GoalPanel, 2> goals_;
  Ptr<Label> story_;
  // Only for a friend's story
  Ptr<CDownloadObjIcon> photo_;
  Ptr<Sprite> completeStamp_, completeLight_;  // shown when the quest is complete
};
