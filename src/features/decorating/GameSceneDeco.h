#pragma once

#include "engine/Ref.h"
#include "src/app/NotBuilt.h"

struct FurnitureData;

/// The shop being furnished: nobody is in it, and the player buys, moves and puts away what stands there. The furniture
/// shop's screen lies over it and hands over what he chose:
///
///   GameSceneDeco::begin();                        when the screen opens
///   GameSceneDeco::current()->handOver(row, false);  it has closed (ZupBaseLayer::returnToShop): he carries the piece
///   GameSceneDeco::current()->exitDecoMode();        or it was closed without a choice
class GameSceneDeco : public Ref {
 public:
  /// Null while the shop isn't being furnished.
  static GameSceneDeco* current() { return current_; }
  /// Whoever is in the shop leaves it. Does nothing when furnishing has begun already.
  static void begin() { notBuilt("GameSceneDeco::begin"); }

  /// The player chose it, to buy it or out of his store, and he may have it. As soon as its pictures are here it lies on
  /// the map.
  void handOver(const FurnitureData& /*item*/, bool /*fromStore*/) { notBuilt("GameSceneDeco::handOver"); }
  /// Asks, and sells one out of his store. The screen stays open; the list of what he has follows by itself.
  void sell(const FurnitureData& /*item*/) { notBuilt("GameSceneDeco::sell"); }
  /// What he only tried is gone, the shop is saved, and everybody comes back. The screen closes itself before.
  void exitDecoMode() { notBuilt("GameSceneDeco::exitDecoMode"); }

  /// What he is being asked just now.
  enum Reason { none = 0, buyOrSell = 1, goldShort = 2, cashShort = 3, extension = 7 };
  Reason popupReason = none;

  int chosenKind = 0;
  int chosenItem = 0;
  int getM_popupCategoryLocation() const { return 0; }
  void processTouchPopupBuySell(bool /*cancel*/) { notBuilt("GameSceneDeco::processTouchPopupBuySell"); }

 private:
  inline static Ptr<GameSceneDeco> current_;
};
