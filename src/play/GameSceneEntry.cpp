#include <array>

#include "engine/Sprite.h"
#include "engine/Texture.h"
#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/world/grid/Grid.h"

void GameScene::downloadCompleteLoadResource() { PlayState::current().isNewUser = false; }

void GameScene::downloadCompleteLoadResourceNewUser() { timers::every(0.5f, {this, &GameScene::makeDefaultPlayer}); }

void GameScene::makeDefaultPlayer() {
  if (!isShopInFront()) return;  // the player reads why the last try was refused
  timers::stop({this, &GameScene::makeDefaultPlayer});
  constexpr int woman = 0;
  constexpr std::array worn{1, 1, 0, 0, 1, 1, 1, 4, 4, 1, 22};
  ZupSendDataUser::callNewCharacMake(woman, worn);
}

void GameScene::initAfterDBLoad() {
  PlayHost::current().shopIsLoaded();
  layFloor();
  player().setM_createClientTime(player().getTimeForNewGuest());
  setGameState(loaded);
}

void GameScene::layFloor() {
  constexpr int floorTag = 1000;
  constexpr Point middle{-200, 457};  // of the first tile
  Node* map = getLayerMap();
  if (!map) return;
  map->removeChildByTag(floorTag);
  auto* floor = new Node;
  floor->setScale(1, 0.5f);  // seen from the side, turned squares are tiles
  map->addChild(floor, 0, floorTag);
  const Ptr<Texture> plain = new Texture(Pixels(60, 60, {255, 236, 210}));
  for (const TileRecord& tile : Shop::shown().tiles) {
    auto* square = new Sprite(plain);
    square->setRotation(45);
    const Point place = middle + grid::middleOf({tile.x, tile.y});
    square->setPosition({place.x, place.y * 2});
    floor->addChild(square);
  }
}

void GameScene::beginPlay() {
  player().isSwitchingShop = false;
  gameUI_->hideLoadingUI();
  setGameState(playing);
}
