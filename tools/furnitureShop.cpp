#include <filesystem>
#include <functional>
#include <string>

#include "engine/Director.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/world/map/shopSize.h"
#include "src/world/people/DecoPopPoint.h"
#include "tests/SampleShop.h"

/// Shows the furniture shop as players of some levels find it: furniture-shop DIR
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "furniture-shop";
  std::filesystem::create_directories(folder);
  Stage stage;
  unpackResources(stage);
  SampleShop shop(stage);
  for (const int level : {1, 12, 30, 60}) {
    player().setM_level(level);
    player().setGold(1500 * level);
    player().setCash(3 * level);
    player().hearts = 10 * level;
    player().shopExtensionStep = level / 5 + 1;
    shop.furnish(getShopSizeWithShopLevel(player().shopExtensionStep), level);
    DecoPopPoint::updatePoint();
    FurnitureInven::getInstance()->set(9010, 2);
    const auto show = [&](const std::string& name, const std::function<void()>& open) {
      open();
      shop.play->setNetworkLock(false);  // there is no server to wait for
      stage.run(1);
      director::picture().savePng(folder + "/" + (level < 10 ? "0" : "") + std::to_string(level) + "-" + name +
                                  ".png");
    };
    const auto leave = [&] {
      if (auto* screen = stage.find<UIDecoShop>()) screen->BackToGamePlay();
      shop.play->setNetworkLock(false);
      UIDecoShop::removeInfoForLastState();
      stage.run(0.2);
    };
    using namespace furnitureTabs;
    for (const int tab : {special, beauty, interior, extension, hearts})
      show("tab" + std::to_string(tab), [&] { onStartDecoShop(tab); }), leave();
    for (const int kind :
         {furniture::perm, furniture::henna, furniture::stand, furniture::cabinet, furniture::wall, furniture::floor})
      show("kind" + std::to_string(kind), [&] { onStartDecoShopOnKind(kind); }), leave();
    show("own", [&] {
      onStartDecoShop(beauty);
      shop.play->setNetworkLock(false);
      stage.run(0.5);
      stage.tap({413, 269});
      stage.frame();
    });
    leave();
  }
}
