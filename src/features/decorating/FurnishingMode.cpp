#include "src/data/ZupSoundManager.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/decoButton.h"
#include "src/features/decorating/shopSave.h"
#include "src/play/ActivitySave.h"
#include "src/play/Decorating.h"
#include "src/ui/Screen.h"

namespace {

/// Lets lower layers use the furnishing mode. Passes their calls on to the current GameSceneDeco, if the shop is
/// being furnished.
class FurnishingMode final : public Decorating {
  void onStartDecoMode() override {  // lets the player move furniture
    // Some screens, and friends' shops, only open after a save. If the player has already chosen one, it would soon
    // open over the furnishing mode.
    if (decoButton::isLockedByTutorial(decoButton::relocate) || ZupSendDataUser::isScreenWaitingForSave()) return;
    playEffect(ZupSoundManager::openedOrClosed);
    GameSceneDeco::begin();
    if (GameSceneDeco::current()) GameSceneDeco::current()->startRelocateMode();
  }
  void openFurnitureShopAtTab(int tab) override {
    constexpr int forgetView = 1;  // the last view is only restored while the player continues to furnish
    Screen::open(inFront::furnitureShop, {tab, forgetView});
  }
  void saveForBackground() override {  // called when the application goes to the background
    if (!GameSceneDeco::current()) return;
    shopSave::saveLayout();
    // During the save, a piece that isn't bought yet is removed from the map for a moment. It comes back with a new
    // picture, which has to be sorted into the drawing order.
    GameSceneDeco::current()->updateHeldPiece();
  }
  void endAtOnce() override {
    shopSave::resendUnconfirmedSave();
    GameSceneDeco::release();
  }

  void touchBegan(Point point) override {
    if (GameSceneDeco::current()) GameSceneDeco::current()->touchBegan(point);
  }
  void touchMoved(Point point) override {
    if (GameSceneDeco::current()) GameSceneDeco::current()->touchMoved(point);
  }
  void stopCarrying() override {
    if (GameSceneDeco::current()) GameSceneDeco::current()->stopCarrying();
  }
  void touchEnded(Point point) override {
    if (GameSceneDeco::current()) GameSceneDeco::current()->touchEnded(point);
  }
  bool isDisableMapTileMove() const override {
    return GameSceneDeco::current() && GameSceneDeco::current()->isDisableMapTileMove();
  }
} furnishingMode;

}  // namespace
