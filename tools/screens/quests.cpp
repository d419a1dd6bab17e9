#include "src/data/PlayState.h"
#include "src/data/StateManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/quests/CPannelQuestEpisode.h"
#include "src/features/quests/CPannelQuestNpcTalk.h"
#include "src/features/quests/GameSceneQuest.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

QuestBook& quests() { return *QuestBook::getInstance(); }

/// Gives the player a quest. `first` and `second` are the progress towards its two goals.
void giveQuest(int slot, int chain, int number, int first = 0, int second = 0) {
  StateManager::sharedManager()->state.isDailyBonusHandled = true;
  constexpr int read = 1, afterTheLessons = 6;
  std::vector<QuestData> kept{QuestData::fromServer({slot, chain, number, read, first, second})};
  if (slot != questSlots::main) kept.push_back(QuestData::fromServer({questSlots::main, 0, afterTheLessons, read}));
  quests().IntQuestMan();
  quests().StartQuest(kept);
  for (int i = 0; i < 3; ++i) quests().quest_update(1);
}

void showWindow(Gallery& gallery, const char* name, int slot) {
  Screen::show<GameSceneQuest>(slot);
  gallery.savePicture(name, 1.1);
  gallery.closeScreens();
}

const GallerySection windows("quests", [](Gallery& gallery) {
  constexpr int festival = 1'000'001;
  const struct {
    const char* name;
    int slot, chain, number, first, second;
  } cases[] = {{"own-1-experience", 1, 0, 6, 3, 0},  {"own-2-gold", 1, 0, 9, 1, 0},
               {"own-3-cash-done", 1, 0, 26, 2, 40}, {"own-4-furniture", 1, 0, 24, 12, 2},
               {"friend-1-hearts", 2, 0, 4, 4, 0},   {"friend-2-two-goals", 2, 0, 9, 2, 1},
               {"friend-3-done", 3, 0, 6, 6, 4},     {"extra-dog", 4, 1101, 1, 2, 0},
               {"extra", 4, 1001, 1, 2, 0},          {"event", 19, festival, 2, 12, 0}};
  gallery.prepareShop(12);
  for (const auto& [name, slot, chain, number, first, second] : cases) {
    giveQuest(slot, chain, number, first, second);
    showWindow(gallery, name, slot);
  }
});

const GallerySection episodes("episodes", [](Gallery& gallery) {
  gallery.prepareShop(12);
  for (const auto& [slot, number] : {std::pair{2, 1}, {2, 5}, {3, 9}, {2, 12}}) {
    giveQuest(slot, 0, number);
    Screen::show<CPannelQuestEpisode>(slot);
    gallery.savePicture(std::to_string(slot) + "-" + std::to_string(number), 1.6);
    gallery.closeScreens();
  }
});

const GallerySection talks("talks", [](Gallery& gallery) {
  gallery.prepareShop(12);
  giveQuest(1, 0, 26);
  CPannelQuestNpcTalk::tellStory(1, [] {});
  constexpr Point anywhere{240, 200};
  for (const char* name : {"1-left", "2-right", "3-left", "4-right"}) {
    gallery.savePicture(std::string(name) + "-begins", 0.9);
    gallery.stage.tap(anywhere);
    gallery.savePicture(name, 1.8);
    gallery.stage.tap(anywhere);
    gallery.stage.run(0.2);
  }
  gallery.savePicture("5-window");
  gallery.closeScreens();
  enum Tab { beauty = 1, hearts = 3 };
  for (const auto& [name, tab, index] : {std::tuple{"advice-makeup", beauty, 3}, {"advice-hearts", hearts, 0}}) {
    CPannelQuestNpcTalk::openAdvice(tab, index);
    gallery.savePicture(name);
    gallery.stage.tap(anywhere);
    gallery.stage.run(0.3);
  }
  gallery.savePicture("nobody-talks");
});

}  // namespace
