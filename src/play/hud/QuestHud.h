#pragma once

#include <array>
#include <map>

#include "src/play/hud/QuestPlaces.h"
#include "src/play/hud/UIMenuQuest.h"
#include "src/play/hud/UIQuestArrow.h"
#include "src/play/hud/UIQuestState.h"

/// Shows a button for each quest at the left edge of the screen, with a balloon that shows the quest's progress. In
/// each frame, update() compares them with the QuestBook. So code that changes a quest needn't update them.
///
/// A quest is known by its slot (QuestSlots.h). The buttons stand in a column, and the place of a button there can
/// change.
class QuestHud {
 public:
  static QuestHud* getInstance();

  /// Shows what has changed in the QuestBook. Called once a frame in the player's own shop.
  void update();
  /// Removes everything, because the play scene ends.
  void clear();

  /// Gives the quest's button the first free place, unless it has one. Returns its place, or 0 if all are taken.
  int add_quest_icon_slot(int slot) { return places_.add(slot); }
  /// Returns the place of the quest's button, from 1, or 0 if it has none.
  int get_quest_icon_slot(int slot) const { return places_.placeOf(slot); }
  /// From 0.
  int currentPage() const { return places_.currentPage; }
  /// Shows the next page. After the last one comes the first.
  void PageChange();
  void PageChangeUp();

  /// Shows the buttons and their balloons again after HideMenuQuest().
  void ShowMenuQuest();
  /// Removes the buttons, but not their balloons.
  void HideMenuQuest();
  /// Removes the balloons.
  void HideMenuQuestDial();
  /// Shows or hides the buttons and their balloons without removing them.
  void MenuQuestVisible(bool visible);

 private:
  struct BalloonContent {
    UIQuestState::Kind kind;
    std::array<int, 2> progress;  // of the quest's two goals
    bool operator==(const BalloonContent&) const = default;
  };
  /// What the player sees of a quest: its button and the balloon beside it. Together they are called its icon.
  struct Icon {
    BalloonContent content;
    Ptr<UIMenuQuest> button;
    Ptr<UIQuestState> balloon;
  };

  QuestHud() = default;
  static BalloonContent balloonContentOf(int slot);
  /// Removes the buttons of quests that have ended. Returns whether there were any.
  bool removeFinishedQuests();
  bool updateButton(int slot);
  void moveToFirstPlace(int slot, bool passesCompleted);
  void showBalloon(int slot, Icon& icon);
  static void hideBalloon(Icon& icon);
  void placeIcon(int slot, const Icon& icon) const;
  void placeAllIcons();

  std::map<int, Icon> icons_;  // by slot
  QuestPlaces places_;
  Ptr<UIQuestArrow> pageArrows_;
  bool areButtonsShown_ = true;
};
