#include "src/world/map/underFinger.h"

#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

Furniture* furnitureUnderFinger(Point window) {
  const Node* map = PlayStage::mapLayer();
  if (!map) return nullptr;
  const Point point = map->fromWindow(window);
  for (int y = grid::rows - 1; y >= 0; --y)
    for (int x = 0; x < grid::columns; ++x) {
      if (!CIsometricMap::sharedMap()->isRealShopTile({x, y})) continue;
      for (Furniture* piece : CFurnitureMng::sharedMng()->piecesOn({x, y}))
        if (piece->getKind() != furniture::marker && piece->isTouchFurnitureByAlpha(point)) return piece;
    }
  return nullptr;
}
