#include "tools/bench/FullShop.h"

#include "src/data/ZupGameData.h"
#include "tests/game/enterPlay.h"

FullShop::FullShop() : play((unpackResources(stage), enterPlay(stage))) {
  player().setM_level(50);
  SampleShop::plan(18, 50);
}

void FullShop::open(size_t people) {
  play->downloadCompleteLoadResource();
  play->initAfterDBLoad();
  stage.waitFor([this] { return play->getGameState() == GameScene::playing; });
  shop.employEverybody();
  shop.open();
  people_ = people;
  frame();
}

void FullShop::frame() {
  play->setNetworkLock(false);  // the server only receives requests, so the game would wait for replies forever
  fill();
  stage.frame();
}

void FullShop::fill() {
  const auto& inside = shop.everybody.getM_charInstance();
  while (inside.size() < people_) {
    if (inside.size() % 2) shop.guests.AddPasserByMove();
    else shop.guests.addPlayerByTimer(static_cast<float>(player().getM_createClientTime()));
  }
}
