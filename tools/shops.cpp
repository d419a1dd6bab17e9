#include <algorithm>
#include <filesystem>
#include <iostream>
#include <string>
#include <thread>

#include "engine/Director.h"
#include "src/data/ZupGameData.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/Services.h"
#include "tests/SampleShop.h"

namespace {

using namespace people;

void open(SampleShop& shop, int size, int level) {
  player().setM_level(level);
  shop.furnish(size, level);
  shop.employEverybody();
  shop.open();
  player().setM_createClientTime(5);
}

/// Until all pictures have been read of what can be seen now.
void look(Stage& stage, SampleShop& shop, IntPoint tile, float scale) {
  shop.guests.reorderObjectInShop();
  CIsometricMap::sharedMap()->lookAt(tile, scale);
  for (int i = 0; i < 10; ++i) {
    shop.play->setNetworkLock(false);  // there is no server to wait for
    stage.run(0.15);
    shop.step();
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
  }
}

Pixels photo(Stage& stage) {
  stage.run(0.2);
  return director::picture();
}

void showSizes(Stage& stage, SampleShop& shop, const std::string& folder) {
  for (const auto& [size, level] : {std::pair{6, 1}, {9, 16}, {12, 30}, {14, 40}, {18, 50}}) {
    open(shop, size, level);
    for (int i = 0; i < 90 * shop.stepsASecond; ++i) {
      if (i % (10 * shop.stepsASecond) == 0) shop.guests.AddPasserByMove();
      shop.step();
    }
    const std::string name = folder + "/shop-" + std::to_string(size);
    const IntPoint middle = grid::shopTile(size / 2, size / 2);
    look(stage, shop, middle, 0.6f);
    photo(stage).savePng(name + "-far.png");
    look(stage, shop, middle, 1.2f);
    photo(stage).savePng(name + ".png");
    look(stage, shop, grid::shopTile(size / 4, size / 4), 2.4f);
    photo(stage).savePng(name + "-near.png");
  }
}

/// Whoever has this done to him just now.
const GCharacter* customerOf(const GCharacterManager& everybody, const Service& service) {
  const auto& people = everybody.getM_charInstance();
  const auto person = std::ranges::find_if(people, [&](const auto& one) {
    return one->m_peopleType == customer && one->m_waitService == service.step &&
           std::abs(one->m_zupCharacter->getAnimation()) == service.pose.animation && everybody.clerkOf(one->m_chaIndex);
  });
  return person == people.end() ? nullptr : person->get();
}

/// Eight moments side by side.
void savePictures(Stage& stage, SampleShop& shop, const GCharacter& customer, const std::string& file) {
  constexpr int width = 300, height = 360, moments = 8, between = 3;
  Pixels strip(moments / 2 * width, 2 * height);
  look(stage, shop, customer.m_currTile, 2.4f);
  for (int moment = 0; moment < moments; ++moment) {
    const Pixels now = photo(stage);
    const int left = (now.width - width) / 2, top = (now.height - height) / 2 - 70;
    for (int y = 0; y < height; ++y)
      std::copy_n(now.at(left, top + y), width * 4,
                  strip.at(moment % (moments / 2) * width, moment / (moments / 2) * height + y));
    for (int i = 0; i < between; ++i) shop.step();
    shop.play->setNetworkLock(false);
  }
  strip.savePng(file);
}

void showServices(Stage& stage, SampleShop& shop, const std::string& folder) {
  open(shop, 18, 50);
  constexpr std::pair<int, const char*> steps[] = {
      {cut, "cut"},       {perm, "perm"}, {dye, "dye"},     {nail, "nail"},       {makeup, "makeup"}, {massage, "massage"},
      {tanning, "tanning"}, {footcare, "footcare"}, {spa, "spa"}, {henna, "henna"}, {shampoo, "shampoo"}, {dry, "dry"}};
  for (const auto& [step, name] : steps) {
    const GCharacter* customer = nullptr;
    for (int i = 0; !customer && i < 600 * shop.stepsASecond; ++i) {
      shop.step();
      customer = customerOf(shop.everybody, *services::of(step));
    }
    if (customer) savePictures(stage, shop, *customer, folder + "/service-" + name + ".png");
    else std::cerr << "nobody wanted " << name << '\n';
  }
}

}  // namespace

/// Shows shops of all sizes with their people, from near and far, and every service while it is given:
/// shops DIR [sizes | services]
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "shops", only = argc > 2 ? argv[2] : "";
  std::filesystem::create_directories(folder);
  Stage stage;
  unpackResources(stage);
  SampleShop shop(stage);
  if (only != "services") showSizes(stage, shop, folder);
  if (only != "sizes") showServices(stage, shop, folder);
}
