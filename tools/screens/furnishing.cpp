#include "src/data/ZupGameData.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/ui/messages/popups.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "tools/screens/Show.h"

namespace {

/// How a shop is furnished, step by step.
const Show furnishing("furnishing", [](ShowRoom& room) {
  player().setM_level(12);
  player().setGold(123456);
  player().setCash(45);
  player().hearts = 210;
  room.shop.furnish(8, 12);
  GameSceneDeco::begin();
  GameSceneDeco& deco = *GameSceneDeco::current();
  FurnitureSelection& hand = CIsometricMap::sharedMap()->selection();

  const auto take = [&](int item) {
    deco.placeNewPiece(*FurnituresManager::getInstance()->getItemByID(item), false);
  };
  const auto inWindow = [](IntPoint tile) {
    return PlayStage::mapLayer()->toWindow().apply(grid::positionOnMap(tile));
  };
  const auto carry = [&](IntPoint tile) {
    deco.touchBegan(inWindow(*hand.tile()));
    deco.touchMoved(inWindow(tile));
    deco.touchEnded({-1, -1});
  };
  take(9014);
  room.picture("01-a-chair", 0.5);
  hand.carryTo({10, 31});
  deco.processAfterRotateButton();
  room.picture("02-turned", 0.5);
  carry({8, 32});
  room.picture("03-where-it-cannot-stay", 0.5);
  carry({8, 36});
  room.picture("04-where-it-can", 0.5);
  deco.processAfterSelectButton();
  room.picture("05-bought", 0.5);
  popups::closeAll();
  take(21064);
  room.picture("06-a-floor", 0.5);
  take(22023);
  room.picture("07-wallpaper", 0.5);
  deco.startRelocateMode();
  room.picture("08-what-stands-there", 0.5);
  const IntPoint sofa = CFurnitureMng::sharedMng()->firstOf(furniture::sofa)->tile();
  CIsometricMap::sharedMap()->lookAt(sofa, GameScene::startMapScale);
  for (int y = 0; y < 60 && !hand.getSelectedFurniture(); y += 4)
    deco.touchBegan(inWindow(sofa) + Point{0, float(y)});
  room.picture("09-picked-up", 0.5);
  carry({10, 34});
  room.picture("10-carried", 0.5);
});

}  // namespace
