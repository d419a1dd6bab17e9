#include "src/play/hud/GameSceneUI.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

double measure::hudAllocations() {
  FullShop shop;
  shop.open(0);
  GameSceneUI& hud = *shop.gameScene->getGameUI();
  hud.update();
  return static_cast<double>(allocationsIn([&] { hud.update(); }));
}
