#pragma once

#include <array>
#include <map>

#include "src/play/hud/QuestIcons.h"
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

  // The places of the buttons (QuestIcons.h)
  int add_quest_icon_slot(int slot) { return places_.add(slot); }
  int get_quest_icon_slot(int slot) const { return places_.placeOf(slot); }
  int currentPage() const { return places_.page; }
  void PageChange();
  void PageChangeUp();

  /// Brings the buttons back after HideMenuQuest.
  void ShowMenuQuest(bool slideIn);
  void HideMenuQuest();
  void HideMenuQuestDial();
  void MenuQuestVisible(bool visible);

 private:
  /// What a quest's balloon shows.
  struct News {
    UIQuestState::Kind kind;
    std::array<int, 2> progress;
    bool operator==(const News&) const = default;
  };
  struct Icon {
    News news;
    Ptr<UIMenuQuest> button;
    Ptr<UIQuestState> balloon;
  };

  QuestHud() = default;
  static News newsOf(int slot);
  bool removeGone();
  bool follow(int slot);
  void putFirst(int slot, bool passesCompleted);
  void showBalloon(int slot, Icon& icon);
  static void hideBalloon(Icon& icon);
  void place(int slot, const Icon& icon) const;
  void arrange();

  std::map<int, Icon> icons_;  // by slot
  QuestIcons places_;
  Ptr<UIQuestArrow> pageArrows_;
  bool areShown_ = true;
};
