#include "engine/Chance.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "src/world/people/GCharacterManager.h"
#include "tools/screens/Show.h"

namespace {

const Show advice("style-advice", [](ShowRoom& room) {
  room.be(12);
  for (int i = 0; i < 20 * room.shop.stepsASecond; ++i) room.shop.step();
  const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
  constexpr Point answers[] = {{337, 227}, {337, 166}, {337, 105}}, ask{240, 53};
  constexpr uint32_t seeds[] = {1, 2, 3};  // a fair answer, a good one, a bad one
  for (int i = 0; i < 3; ++i) {
    const GCharacter& person = *people[people.size() - 1 - static_cast<size_t>(i)];
    const std::string name = std::to_string(i + 1);
    chance::seed(seeds[i]);
    Screen::open(inFront::styleAdvice, {person.m_chaIndex, person.m_sex});
    room.picture(name + "-asks");
    room.stage.tap(answers[i]);
    room.picture(name + "-curtain", 0.35);
    room.picture(name + "-tried", 1.2);
    room.stage.tap(ask);
    room.picture(name + "-waits", 0.9);
    room.picture(name + "-result", 1.4);
    room.stage.tap(ask);
    room.stage.run(0.5);
  }
});

}  // namespace
