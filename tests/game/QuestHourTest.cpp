#include <map>

#include "engine/Clock.h"
#include "src/data/quests/QuestBook.h"
#include "src/ui/PopupXmlOneButton.h"
#include "tests/game/SandboxShop.h"

namespace {

class QuestHour : public SandboxShop {
 protected:
  /// Presses the button of the message in front; false when there is none.
  bool closeMessage() {
    const Ptr<PopupXmlOneButton> message = stage.find<PopupXmlOneButton>();
    if (!message) return false;
    stage.run(1);
    const auto* button = stage.find<cUIButtonAction>();
    stage.press(*button);
    stage.run(0.5);
    return true;
  }
  /// Does once what each quest asks for, and what its window would do.
  void doQuests() {
    for (int slot = 1; slot <= questSlots::count; ++slot) {
      const QuestData* quest = book.get_cur_quest(slot);
      if (!quest || book.state(slot) != QuestBook::inProgress) continue;
      if (book.IsQuestOK(slot)) book.setState(slot, QuestBook::openReward);
      else if (!quest->isRead) book.Change_Quest_Read(slot);
      else
        for (const QuestGoal& goal : quest->goals)
          if (goal.exists() && !goal.isReached())
            book.Change_Quest_Value(goal.kind, goal.target ? goal.target : 3, 1);
    }
  }

  QuestBook& book = *QuestBook::getInstance();
};

TEST_F(QuestHour, LeadsFromTheFirstOrderToAnExtraLine) {
  using Quests = std::map<int, int>;  // their numbers by slot
  const auto current = [&] {
    Quests quests;
    for (int slot = 1; slot <= questSlots::count; ++slot)
      if (const QuestData* quest = book.get_cur_quest(slot)) quests[slot] = quest->number;
    return quests;
  };
  enter();
  ASSERT_TRUE(plays());
  for (int second = 0; second < 3600; ++second) {
    gameClock::advance(1);
    book.quest_update(1);
    if (second % 10) continue;
    if (!closeMessage()) doQuests();
    settle();
    // The last quest of the tutorial wants level 3, and whoever goes beyond it gets it too.
    if (book.state(1) == QuestBook::waitingForLevel) player.setM_level(7);
  }
  // The next ones of the stories come with level 8; the extra line is done.
  const Quests expected{{1, 8}, {2, 5}, {3, 4}, {4, 2}, {19, 1}};
  EXPECT_EQ(current(), expected);
  EXPECT_EQ(book.state(4), QuestBook::ended);

  book.IntQuestMan();
  book.request_quest_data();
  settle();
  EXPECT_EQ(current(), expected) << "the server has kept them";
}

}  // namespace
