#include <cmath>

#include "engine/Director.h"
#include "engine/RenderTexture.h"
#include "src/app/ZupUtility.h"

namespace {

Rect grown(const Rect& rect, Size by) {
  return {rect.x - by.width / 2, rect.y - by.height / 2, rect.width + by.width, rect.height + by.height};
}

/// The area that the node covers if its anchor is at this point.
Rect boxAt(Point point, const Node& node, Size scale) {
  const Size size{node.size().width * scale.width, node.size().height * scale.height};
  return {point.x - size.width * node.anchor().x, point.y - size.height * node.anchor().y, size.width, size.height};
}

}  // namespace

Rect ZupUtility::getRect(const Node* sprite) {
  return sprite ? boxAt(sprite->position(), *sprite, {sprite->scaleX(), sprite->scaleY()}) : Rect{};
}

Rect ZupUtility::getRect(const Node* sprite, float smallestSide) {
  if (!sprite) return {};
  const Rect rect = getRect(sprite);
  const Size missing{smallestSide > sprite->size().width ? smallestSide - rect.width : 0,
                     smallestSide > sprite->size().height ? smallestSide - rect.height : 0};
  return grown(rect, missing);
}

Rect ZupUtility::getRectInScale(const Node* sprite) {
  Rect rect = getRect(sprite);
  const float squeeze = director::screenScaleY();
  if (!sprite || squeeze <= 0 || squeeze >= 1) return rect;
  const float height = director::windowSize().height;
  const float margin = height * (1 - squeeze) / 2;
  rect.y += sprite->position().y <= height / 2 ? margin : -margin;
  return rect;
}

Rect ZupUtility::getBoundingBox(const Node* node, float extraWidth, float extraHeight) {
  if (!node) return {};
  const Size own{node->size().width * node->scaleX(), node->size().height * node->scaleY()};
  const Size extra = Size{extraWidth, extraHeight} * pixelsPerPoint;
  return {-extra.width / 2, -extra.height / 2, own.width + extra.width, own.height + extra.height};
}

bool ZupUtility::PtInRect(const Node* sprite, Point point) {
  return sprite && sprite->isVisible() && getRect(sprite).contains(point);
}

bool ZupUtility::PtInRectToSpace(const Node* sprite, Point windowPoint) {
  if (!sprite || !sprite->isVisible()) return false;
  const Point inside = sprite->fromWindow(windowPoint);
  return getBoundingBox(sprite, 5, 5).contains({inside.x * sprite->scaleX(), inside.y * sprite->scaleY()});
}

RenderTexture* ZupUtility::createStroke(Sprite* sprite, float width, Color color, int opacity) {
  const Size size = sprite->size();
  auto* outline = new RenderTexture({size.width + 2 * width, size.height + 2 * width});
  const Point position = sprite->position();
  const Look look = sprite->look();
  const bool visible = sprite->isVisible();
  sprite->setColor(color);
  sprite->setOpacity(opacity);
  sprite->setBlend(Blend::add);
  sprite->setVisible(true);
  const Point middle = Point{width, width} + sprite->anchorInPoints();
  outline->begin();
  constexpr int copies = 24;
  for (int i = 0; i < copies; ++i) {
    const double angle = i * 2 * M_PI / copies;
    sprite->setPosition(middle +
                        Point{static_cast<float>(std::sin(angle)), static_cast<float>(std::cos(angle))} * width);
    outline->paint(*sprite);
  }
  outline->end();
  sprite->setPosition(position);
  sprite->setColor(look.color);
  sprite->setOpacity(look.opacity);
  sprite->setBlend(look.blend);
  sprite->setVisible(visible);
  // Together, these two positions put the middle of the outline on the middle of the sprite.
  outline->sprite()->setPosition({width, width});
  outline->setPosition(position + Point{size.width / 2 - width, size.height / 2 - width} - sprite->anchorInPoints());
  return outline;
}
