#include "src/data/ZupGameData.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/ui/messages/popups.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "tools/screens/Gallery.h"

namespace {

/// How a shop is furnished, step by step.
const GallerySection furnishing("furnishing", [](Gallery& gallery) {
  player().setM_level(12);
  player().setGold(123456);
  player().setCash(45);
  player().hearts = 210;
  gallery.shop.furnish(8, 12);
  GameSceneDeco::begin();
  GameSceneDeco& deco = *GameSceneDeco::current();
  FurnitureSelection& selection = CIsometricMap::sharedMap()->selection();

  const auto placeNewPiece = [&](int item) {
    deco.placeNewPiece(*FurnituresManager::getInstance()->getItemByID(item), false);
  };
  const auto positionInWindow = [](IntPoint tile) {
    return PlayStage::mapLayer()->toWindow().apply(grid::positionOnMap(tile));
  };
  const auto dragPieceTo = [&](IntPoint tile) {
    deco.touchBegan(positionInWindow(*selection.tile()));
    deco.touchMoved(positionInWindow(tile));
    deco.touchEnded({-1, -1});
  };
  placeNewPiece(9014);
  gallery.savePicture("01-a-chair", 0.5);
  selection.carryTo({10, 31});
  deco.processAfterRotateButton();
  gallery.savePicture("02-turned", 0.5);
  dragPieceTo({8, 32});
  gallery.savePicture("03-where-it-cannot-stay", 0.5);
  dragPieceTo({8, 36});
  gallery.savePicture("04-where-it-can", 0.5);
  deco.processAfterSelectButton();
  gallery.savePicture("05-bought", 0.5);
  popups::closeAll();
  placeNewPiece(21064);
  gallery.savePicture("06-a-floor", 0.5);
  placeNewPiece(22023);
  gallery.savePicture("07-wallpaper", 0.5);
  deco.startRelocateMode();
  gallery.savePicture("08-what-stands-there", 0.5);
  const IntPoint sofa = CFurnitureMng::sharedMng()->firstPieceOf(furniture::sofa)->tile();
  CIsometricMap::sharedMap()->lookAt(sofa, GameScene::startMapScale);
  for (int y = 0; y < 60 && !selection.getSelectedFurniture(); y += 4)
    deco.touchBegan(positionInWindow(sofa) + Point{0, float(y)});
  gallery.savePicture("09-picked-up", 0.5);
  dragPieceTo({10, 34});
  gallery.savePicture("10-carried", 0.5);
});

}  // namespace
