#include "src/app/NotBuilt.h"
#include "src/play/Decorating.h"

namespace {

class Rooms final : public Decorating {
  void onStartDecoMode() override { notBuilt("GameSceneDeco::onStartDecoMode"); }
  void openShop(int) override { notBuilt("GameSceneDeco::openShop"); }
  void release() override {}
  void touchBegan(Point) override {}
  void touchMoved(Point) override {}
  void touchEnded(Point, int) override {}
  bool isDisableMapTileMove() const override { return false; }
} rooms;

}  // namespace
