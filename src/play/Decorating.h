#pragma once

#include "engine/Geometry.h"
#include "src/app/UpperLayerInterface.h"

/// Decorating the shop consists of two parts: the furnishing mode, in which the player arranges his furniture, and
/// the furniture shop. The play scene opens both through this interface, and passes the touches on the map to the
/// furnishing mode. It is implemented in features/decorating.
class Decorating : public UpperLayerInterface<Decorating> {
 public:
  /// Starts the furnishing mode, in which the player moves, turns and puts away the furniture in the shop.
  virtual void onStartDecoMode() = 0;
  /// Opens the furniture shop. `tab` counts from 0.
  virtual void openFurnitureShopAtTab(int tab) = 0;
  /// Saves the furniture that has been placed, because the application goes to the background and the phone may end
  /// it there without notice.
  virtual void saveForBackground() = 0;
  /// Ends the furnishing mode at once because the shop closes. Unlike the normal end, this doesn't bring the people
  /// back. Nothing new is saved; only a save that got no reply is sent again.
  virtual void endAtOnce() = 0;

  // Touches on the map, in window coordinates
  virtual void touchBegan(Point point) = 0;
  virtual void touchMoved(Point point) = 0;
  /// Ends the carrying of furniture, because a second finger has landed to move the map, or the touch was cancelled.
  virtual void stopCarrying() = 0;
  virtual void touchEnded(Point point) = 0;
  /// Whether the finger must not move the map, for example because it carries furniture.
  virtual bool isDisableMapTileMove() const = 0;

 protected:
  ~Decorating() = default;
};
