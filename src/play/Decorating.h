#pragma once

#include "engine/Geometry.h"
#include "src/app/UpperLayerInterface.h"

/// Decorating the shop consists of two parts: the furnishing mode, in which the player arranges the furniture, and
/// the furniture shop, which sells it. The play scene opens both through this interface, and passes the touches on
/// the map to the furnishing mode. The interface is implemented in features/decorating.
class Decorating : public UpperLayerInterface<Decorating> {
 public:
  /// Starts the furnishing mode, in which the player moves, turns and puts away the furniture in the shop.
  virtual void onStartDecoMode() = 0;
  /// Opens the furniture shop at one of its tabs, which are numbered from 0.
  virtual void openFurnitureShopAtTab(int tab) = 0;
  /// Saves the furniture that has been placed, because the application goes to the background and the phone may end
  /// it there without notice.
  virtual void saveForBackground() = 0;
  /// Ends the furnishing mode because the shop closes. The people don't come back, as they would at the normal end.
  /// New changes aren't saved, but a save that got no reply is sent again.
  virtual void endAtOnce() = 0;

  // Touches on the map, in window coordinates
  virtual void touchBegan(Point point) = 0;
  virtual void touchMoved(Point point) = 0;
  /// Call this when a second finger touches the map to move it, or when the touch was cancelled. The player then
  /// stops carrying furniture.
  virtual void stopCarrying() = 0;
  virtual void touchEnded(Point point) = 0;
  /// Whether the finger must not move the map, for example because it carries furniture.
  virtual bool isDisableMapTileMove() const = 0;

 protected:
  ~Decorating() = default;
};
