#include <filesystem>
#include <functional>
#include <string>

#include "engine/Director.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/SampleShop.h"

/// Shows how a shop is furnished, step by step: furnishing DIR
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "furnishing";
  std::filesystem::create_directories(folder);
  Stage stage;
  unpackResources(stage);
  SampleShop shop(stage);
  player().setM_level(12);
  player().setGold(123456);
  player().setCash(45);
  player().hearts = 210;
  shop.furnish(8, 12);
  GameSceneDeco::begin();
  GameSceneDeco& deco = *GameSceneDeco::current();
  FurnitureSelection& hand = CIsometricMap::sharedMap()->selection();

  const auto take = [&](int item) { deco.handOver(*FurnituresManager::getInstance()->getItemByID(item), false); };
  const auto pickUp = [&](int kind) {
    const IntPoint tile = CFurnitureMng::sharedMng()->firstOf(kind)->tile();
    CIsometricMap::sharedMap()->lookAt(tile, GameScene::startMapScale);
    const Point place = PlayStage::mapLayer()->toWindow().apply(grid::placeOf(tile));
    for (int y = 0; y < 60 && !hand.getSelectedFurniture(); y += 4) deco.touchBegan(place + Point{0, float(y)});
  };
  const auto inWindow = [](IntPoint tile) { return PlayStage::mapLayer()->toWindow().apply(grid::placeOf(tile)); };
  const auto carry = [&](IntPoint tile) {
    deco.touchBegan(inWindow(*hand.tile()));
    deco.touchMoved(inWindow(tile));
    deco.touchEnded({-1, -1});
  };
  int number = 0;
  const auto show = [&](const char* name, const std::function<void()>& act) {
    act();
    shop.play->setNetworkLock(false);  // there is no server to wait for
    stage.run(0.5);
    director::picture().savePng(folder + "/" + std::to_string(++number) + "-" + name + ".png");
  };
  show("a-chair", [&] { take(9014); });
  show("turned", [&] { hand.carryTo({10, 31}), deco.processAfterRotateButton(); });
  show("where-it-cannot-stay", [&] { carry({8, 32}); });
  show("where-it-can", [&] { carry({8, 36}); });
  show("bought", [&] { deco.processAfterSelectButton(); });
  stage.scene().childByTag(PlayStage::sceneTag)->removeChildByTag(inFront::question);
  shop.play->putInFront(inFront::shop);
  show("a-floor", [&] { take(21064); });
  show("wallpaper", [&] { take(22023); });
  show("what-stands-there", [&] { deco.startRelocateMode(); });
  show("picked-up", [&] { pickUp(furniture::sofa); });
  show("carried", [&] { carry({10, 34}); });
}
