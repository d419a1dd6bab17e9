#include "tools/bench/FullShop.h"

#include "src/data/ZupGameData.h"
#include "tests/game/enterPlay.h"

FullShop::FullShop() : gameScene((installResources(stage), enterPlay(stage))) {
  player().setM_level(50);
  SampleShop::storeShopData(18, 50);
}

void FullShop::open(size_t people) {
  gameScene->downloadCompleteLoadResource();
  gameScene->initAfterDBLoad();
  stage.waitFor([this] { return gameScene->getGameState() == GameScene::playing; });
  shop.employEverybody();
  shop.open();
  people_ = people;
  frame();
}

void FullShop::frame() {
  gameScene->setNetworkLock(false);  // the server only receives requests, so the game would wait for replies forever
  fill();
  stage.frame();
}

void FullShop::fill() {
  const auto& inside = shop.characters.getM_charInstance();
  while (inside.size() < people_) {
    if (inside.size() % 2) shop.shopPeople.AddPasserByMove();
    else shop.shopPeople.addPlayerByTimer(static_cast<float>(player().getM_createClientTime()));
  }
}
