#include "src/play/Decorating.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/decoButton.h"
#include "src/features/decorating/shopSave.h"
#include "src/play/ActivitySave.h"
#include "src/ui/Screen.h"

namespace {

GameSceneDeco* deco() { return GameSceneDeco::current(); }

class FurnishingMode final : public Decorating {
  void onStartDecoMode() override {
    // While a screen waits for a save, it is about to open and would cover this mode, or another shop would replace
    // this one.
    if (decoButton::isLockedByTutorial(decoButton::relocate) || ZupSendDataUser::isScreenWaitingForSave()) return;
    playEffect(ZupSoundManager::popup);
    GameSceneDeco::begin();
    if (deco()) deco()->startRelocateMode();
  }
  void openShop(int tab) override {
    constexpr int forgetView = 1;  // the last view is only restored while the player continues to furnish
    Screen::open(inFront::furnitureShop, {tab, forgetView});
  }
  void saveForBackground() override {
    if (!deco()) return;
    shopSave::send();
    deco()->updateHeldPiece();  // saving removes a piece that is only tried, and adds it again
  }
  void endAtOnce() override {
    shopSave::resendSaveInDoubt();
    GameSceneDeco::release();
  }

  void touchBegan(Point point) override {
    if (deco()) deco()->touchBegan(point);
  }
  void touchMoved(Point point) override {
    if (deco()) deco()->touchMoved(point);
  }
  void stopCarrying() override {
    if (deco()) deco()->stopCarrying();
  }
  void touchEnded(Point point) override {
    if (deco()) deco()->touchEnded(point);
  }
  bool isDisableMapTileMove() const override { return deco() && deco()->isDisableMapTileMove(); }
} furnishingMode;

}  // namespace
