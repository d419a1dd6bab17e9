#include "src/data/NGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/ui/Screen.h"
#include "tools/screens/Show.h"

namespace {

constexpr Point sorting{192, 302}, legendsOnly{192, 260}, reward{203, 29}, question{347, 226};

/// Opens the magazine for a player with these licences. The last one has just been learnt.
void open(ShowRoom& room, const std::vector<int>& licences, int set) {
  room.clear();
  LicenseInven::getInstance()->clearListLicense();
  LicenseSetInven::getInstance()->init();
  for (const int number : licences) {
    LicenseInven::getInstance()->add(number);
    LicenseSetInven::getInstance()->addLicense(LicenseInven::getInstance()->get(number)->row[0]);
  }
  Screen::open(inFront::beautyMagazine, {0, set});
}

const Show magazine("magazine", [](ShowRoom& room) {
  room.be(40);
  NGameData::getInstance()->rewardedSets = {2};
  std::vector<int> many;
  for (int number = 1; number < 51; number += number % 15 == 12 ? 3 : 1) many.push_back(number);
  many.insert(many.end(), {58, 61, 64, 65});

  open(room, {}, 0);
  room.picture("none");
  open(room, {1}, 1);
  room.picture("one");
  open(room, many, 1);
  room.picture("complete");
  room.stage.tap(reward);
  room.picture("complete-reward");
  for (const auto& [set, name] : {std::pair{2, "rewarded"}, {3, "begun"}, {9, "body-care"}, {12, "legends"}}) {
    open(room, many, set);
    room.picture(name);
  }
  room.stage.tap(reward);
  room.picture("legends-reward");
  open(room, {1, 51, 52}, 11);
  room.picture("higher-grades");
  open(room, many, 13);
  room.picture("groups");
  room.stage.tap(reward);
  room.picture("licence-reward");
  room.stage.tap(question);
  room.picture("licence-reward-origins");

  open(room, many, 5);
  room.stage.run(0.6);
  room.stage.drag({400, 150}, {250, 150});
  for (const char* moment : {"1", "2", "3"}) room.picture(std::string("turning") + moment, 0.08);
  room.stage.tap(sorting);
  room.picture("sorting");
  room.stage.tap(legendsOnly);
  room.picture("legends-only");
  open(room, {1}, 1);
  room.stage.run(0.6);
  room.stage.tap(sorting);
  room.stage.run(0.1);
  room.stage.tap(legendsOnly);
  room.picture("no-legends");
});

}  // namespace
