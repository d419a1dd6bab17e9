#include "src/world/map/rectInMap.h"

#include <cmath>

#include "engine/Node.h"
#include "src/ui/PlayStage.h"
#include "src/world/map/CIsometricMap.h"

namespace {

Size mapScale() {
  const Node* map = PlayStage::mapLayer();
  return map ? Size{map->scaleX(), map->scaleY()} : Size{1, 1};
}

Point inWindow(const Node* object) { return CIsometricMap::sharedMap()->GetRealPositionWithMapObject(object); }

}  // namespace

Rect ZupUtility::getRectInMap(const Node* object, float extra) {
  if (!object) return {};
  const Size map = mapScale();
  const Size scale{map.width * object->scaleX(), map.height * object->scaleY()};
  const Size size{object->size().width * scale.width, object->size().height * scale.height};
  const Point corner = inWindow(object) - Point{size.width * object->anchor().x, size.height * object->anchor().y};
  const Size around = scale * extra;
  return {corner.x - around.width / 2, corner.y - around.height / 2, size.width + around.width,
          size.height + around.height};
}

Rect ZupUtility::getRectInMapWithCharacterSprite(const Node* object, Size size, Point offset) {
  if (!object) return {};
  const Size map = mapScale();
  const Point place = inWindow(object);
  return {place.x + offset.x * map.width, place.y + offset.y * map.height, size.width * map.width,
          size.height * map.height};
}

Rect ZupUtility::getRectInMapWithBalloonSprite(const Node* balloon, const Node* object) {
  if (!balloon || !object) return {};
  const Size map = mapScale();
  const Point place = inWindow(object);
  const Size size = balloon->size() * pixelsPerPoint;
  return {place.x + std::trunc(balloon->position().x) * map.width - size.width / 2,
          place.y + std::trunc(balloon->position().y) * map.height, size.width, size.height};
}
