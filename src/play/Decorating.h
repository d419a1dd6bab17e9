#pragma once

#include "engine/Geometry.h"
#include "src/app/FromAbove.h"

/// Furnishing the shop, as play knows it: how the player gets there, and his fingers on the map while he is. The
/// screens for it are a floor above.
class Decorating : public FromAbove<Decorating> {
 public:
  /// The pieces that stand in the shop are moved, turned and put away.
  virtual void onStartDecoMode() = 0;
  /// The furniture shop, on a tab.
  virtual void openShop(int tab) = 0;
  /// The phone may end the game from here on without a word: what has found its place is saved.
  virtual void saveInTime() = 0;
  /// The shop closes. Whoever furnishes it ends here and now, and nobody comes back into the shop. Only a save that
  /// nobody has heard of is sent again.
  virtual void release() = 0;

  // Points of the window
  virtual void touchBegan(Point point) = 0;
  virtual void touchMoved(Point point) = 0;
  /// A second finger has landed, so that both mean the map, or the finger was taken away.
  virtual void touchJoined() = 0;
  virtual void touchEnded(Point point) = 0;
  /// Whether the finger carries something, or nothing at all, but not the map.
  virtual bool isDisableMapTileMove() const = 0;

 protected:
  ~Decorating() = default;
};
