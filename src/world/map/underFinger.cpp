#include "src/world/map/underFinger.h"

#include <cmath>

#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

std::optional<Point> onMap(Point window) {
  const Node* map = PlayStage::mapLayer();
  return map ? std::optional(map->fromWindow(window)) : std::nullopt;
}

bool standsOnFloor(const Furniture& piece) { return CIsometricMap::sharedMap()->isRealShopTile(piece.tile()); }

/// Whether the point is inside the tile, which has the shape of a diamond.
bool covers(IntPoint tile, Point place) {
  const Point offset = place - grid::positionOnMap(tile);
  return std::abs(offset.x) / (grid::tileSize.width / 2) + std::abs(offset.y) / (grid::tileSize.height / 2) < 1;
}

}  // namespace

Furniture* furnitureUnderFinger(Point window) { return furnitureUnderFinger(window, standsOnFloor); }

Furniture* furnitureUnderFinger(Point window, const std::function<bool(const Furniture&)>& condition) {
  const auto place = onMap(window);
  if (!place) return nullptr;
  Furniture* front = nullptr;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    const bool isHit = piece->getKind() != furniture::marker && piece->isTouchFurnitureByAlpha(*place);
    if (isHit && (!front || piece->depth() > front->depth()) && condition(*piece)) front = piece;
  }
  return front;
}

std::optional<IntPoint> tileUnderFinger(Point window) {
  const auto place = onMap(window);
  if (!place) return {};
  for (int i = 0; i < grid::tileCount; ++i)
    if (covers(grid::tileAt(i), *place)) return grid::tileAt(i);
  return {};
}
