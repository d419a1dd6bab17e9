#include "src/world/map/underFinger.h"

#include <cmath>

#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Converts window coordinates to those of the map. Returns nullopt if no map is shown.
std::optional<Point> toMapPosition(Point windowPosition) {
  const Node* map = PlayStage::mapLayer();
  return map ? std::optional(map->fromWindow(windowPosition)) : std::nullopt;
}

bool standsOnFloor(const Furniture& piece) { return CIsometricMap::sharedMap()->isRealShopTile(piece.tile()); }

/// Whether the point is inside the tile, which has the shape of a diamond.
bool tileContains(IntPoint tile, Point mapPosition) {
  const Point offset = mapPosition - grid::positionOnMap(tile);
  return std::abs(offset.x) / (grid::tileSize.width / 2) + std::abs(offset.y) / (grid::tileSize.height / 2) <= 1;
}

}  // namespace

Furniture* furnitureUnderFinger(Point windowPosition) { return furnitureUnderFinger(windowPosition, standsOnFloor); }

Furniture* furnitureUnderFinger(Point windowPosition, const std::function<bool(const Furniture&)>& condition) {
  const auto mapPosition = toMapPosition(windowPosition);
  if (!mapPosition) return nullptr;
  Furniture* frontmost = nullptr;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    // The player can't tap a marker, which only keeps a tile free for a clerk.
    const bool isHit =
        piece->getKind() != furniture::clerkPlaceMarker && piece->isTouchFurnitureByAlpha(*mapPosition);
    if (isHit && (!frontmost || piece->drawingOrder() > frontmost->drawingOrder()) && condition(*piece))
      frontmost = piece;
  }
  return frontmost;
}

std::optional<IntPoint> tileUnderFinger(Point windowPosition) {
  const auto mapPosition = toMapPosition(windowPosition);
  if (!mapPosition) return {};
  for (int i = 0; i < grid::tileCount; ++i)
    if (tileContains(grid::tileAt(i), *mapPosition)) return grid::tileAt(i);
  return {};
}
