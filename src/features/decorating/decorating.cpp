#include "src/play/Decorating.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/decoButton.h"
#include "src/features/decorating/shopSave.h"
#include "src/play/ActivitySave.h"
#include "src/ui/Screen.h"

namespace {

GameSceneDeco* deco() { return GameSceneDeco::current(); }

class Rooms final : public Decorating {
  void onStartDecoMode() override {
    // What is on its way would open over it, or be another shop.
    if (decoButton::isHeld(decoButton::relocate) || ZupSendDataUser::isScreenOnItsWay()) return;
    playEffect(ZupSoundManager::popup);
    GameSceneDeco::begin();
    if (deco()) deco()->startRelocateMode();
  }
  void openShop(int tab) override {
    constexpr int anew = 1;  // where it was left counts only for who goes on furnishing
    Screen::open(inFront::furnitureShop, {tab, anew});
  }
  void saveInTime() override {
    if (!deco()) return;
    shopSave::send();
    deco()->showHeld();  // what he only tries was taken away for that
  }
  void release() override {
    shopSave::sendWhatIsInDoubt();
    GameSceneDeco::release();
  }

  void touchBegan(Point point) override {
    if (deco()) deco()->touchBegan(point);
  }
  void touchMoved(Point point) override {
    if (deco()) deco()->touchMoved(point);
  }
  void touchJoined() override {
    if (deco()) deco()->touchJoined();
  }
  void touchEnded(Point point) override {
    if (deco()) deco()->touchEnded(point);
  }
  bool isDisableMapTileMove() const override { return deco() && deco()->isDisableMapTileMove(); }
} rooms;

}  // namespace
