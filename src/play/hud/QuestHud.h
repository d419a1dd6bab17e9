#pragma once

#include <array>
#include <map>

#include "src/play/hud/QuestPlaces.h"
#include "src/play/hud/UIMenuQuest.h"
#include "src/play/hud/UIQuestArrow.h"
#include "src/play/hud/UIQuestState.h"

/// The buttons of the quests at the edge of the screen, each with a balloon that shows the quest's progress. They
/// follow the QuestBook by themselves, so code that changes a quest needn't update them.
class QuestHud {
 public:
  static QuestHud* getInstance();

  /// Compares the buttons with the QuestBook. Called once a frame in the player's own shop.
  void update();
  /// Removes everything, because the play scene ends.
  void clear();

  /// Gives a place in the column of buttons to the quest in this slot, if it has none yet. Returns the place, from 1,
  /// or 0 if all places are taken.
  int add_quest_icon_slot(int slot) { return places_.add(slot); }
  /// Returns the place of the quest's button, from 1, or 0 if it has none.
  int get_quest_icon_slot(int slot) const { return places_.placeOf(slot); }
  int currentPage() const { return places_.page; }
  /// Shows the next page. After the last one comes the first.
  void PageChange();
  /// Shows the previous page.
  void PageChangeUp();

  /// Brings the buttons back after HideMenuQuest.
  void ShowMenuQuest(bool slideIn);
  /// Removes the buttons, but not their balloons.
  void HideMenuQuest();
  /// Removes the balloons.
  void HideMenuQuestDial();
  /// Shows or hides the buttons and their balloons without removing them.
  void MenuQuestVisible(bool visible);

 private:
  /// What a quest's balloon shows.
  struct BalloonContent {
    UIQuestState::Kind kind;
    std::array<int, 2> progress;
    bool operator==(const BalloonContent&) const = default;
  };
  struct Icon {
    BalloonContent content;
    Ptr<UIMenuQuest> button;
    Ptr<UIQuestState> balloon;
  };

  QuestHud() = default;
  static BalloonContent balloonContentOf(int slot);
  bool removeFinished();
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
