#include "engine/Chance.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "src/world/people/GCharacterManager.h"
#include "tools/screens/Gallery.h"

namespace {

const GallerySection advice("style-advice", [](Gallery& gallery) {
  gallery.prepareShop(12);
  for (int i = 0; i < 20 * gallery.shop.stepsASecond; ++i) gallery.shop.step();
  const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
  constexpr Point answers[] = {{337, 227}, {337, 166}, {337, 105}}, ask{240, 53};
  constexpr uint32_t seeds[] = {1, 2, 3};  // a fair answer, a good one, a bad one
  for (int i = 0; i < 3; ++i) {
    const GCharacter& person = *people[people.size() - 1 - static_cast<size_t>(i)];
    const std::string name = std::to_string(i + 1);
    chance::setSeed(seeds[i]);
    Screen::open(inFront::styleAdvice, {person.m_chaIndex, person.m_sex});
    gallery.savePicture(name + "-asks");
    gallery.stage.tap(answers[i]);
    gallery.savePicture(name + "-curtain", 0.35);
    gallery.savePicture(name + "-tried", 1.2);
    gallery.stage.tap(ask);
    gallery.savePicture(name + "-waits", 0.9);
    gallery.savePicture(name + "-result", 1.4);
    gallery.stage.tap(ask);
    gallery.stage.run(0.5);
  }
});

}  // namespace
