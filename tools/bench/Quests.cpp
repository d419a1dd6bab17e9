#include <algorithm>

#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"
#include "tools/bench/Comparison.h"

/// Measures the quest book while the player is working on a quest in every slot.
double measure::quests() {
  const Stage stage;
  loadSampleTables();
  QuestBook& book = *QuestBook::getInstance();
  StateManager::sharedManager()->state.isDailyBonusHandled = true;
  ZupGameData::sharedData()->setM_level(60);
  std::vector<QuestData> quests;
  for (int slot = 1; slot <= questSlots::count; ++slot) {
    const int chain = questSlots::isStory(slot)   ? 0
                      : slot == questSlots::event ? questSlots::eventLineFactor + 1
                                                  : 701;
    quests.push_back(QuestData::fromServer({slot, chain, slot == questSlots::main ? 6 : 1, true}));
  }
  book.StartQuest(quests);
  for (int i = 0; i < 5; ++i) book.quest_update(1);
  for (int slot = 1; slot <= questSlots::count; ++slot)
    if (book.state(slot) != QuestBook::inProgress) return failedMeasurement;
  double best = 1;
  for (int minute = 0; minute < 5; ++minute)
    best = std::min(best, cpuSecondsFor([&] {
                      for (int frame = 0; frame < 60 * framesPerSecond; ++frame)
                        book.quest_update(1.f / framesPerSecond);
                    }));
  constexpr double percent = 100;
  return best / 60 * percent;
}
