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

Point windowPosition(const Node* object) { return CIsometricMap::sharedMap()->GetRealPositionWithMapObject(object); }

}  // namespace

Rect ZupUtility::getRectInMap(const Node* object, float extraSize) {
  if (!object) return {};
  const Size scaleOfMap = mapScale();
  const Size totalScale{scaleOfMap.width * object->scaleX(), scaleOfMap.height * object->scaleY()};
  const Size size{object->size().width * totalScale.width, object->size().height * totalScale.height};
  const Point corner =
      windowPosition(object) - Point{size.width * object->anchor().x, size.height * object->anchor().y};
  const Size margin = totalScale * extraSize;
  return {corner.x - margin.width / 2, corner.y - margin.height / 2, size.width + margin.width,
          size.height + margin.height};
}

Rect ZupUtility::getRectInMapWithCharacterSprite(const Node* object, Size size, Point offset) {
  if (!object) return {};
  const Size scaleOfMap = mapScale();
  const Point position = windowPosition(object);
  return {position.x + offset.x * scaleOfMap.width, position.y + offset.y * scaleOfMap.height,
          size.width * scaleOfMap.width, size.height * scaleOfMap.height};
}

Rect ZupUtility::getRectInMapWithBalloonSprite(const Node* balloon, const Node* object) {
  if (!balloon || !object) return {};
  const Size scaleOfMap = mapScale();
  const Point position = windowPosition(object);
  // The rectangle is twice as large as the balloon, so it also contains points close to the balloon. Zooming doesn't
  // change its size. Fractions of a point in the balloon's position are cut off.
  const Size size = balloon->size() * pixelsPerPoint;
  return {position.x + std::trunc(balloon->position().x) * scaleOfMap.width - size.width / 2,
          position.y + std::trunc(balloon->position().y) * scaleOfMap.height, size.width, size.height};
}
