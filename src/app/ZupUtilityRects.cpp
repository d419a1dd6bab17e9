#include <cmath>

#include "engine/Director.h"
#include "engine/PaintedPicture.h"
#include "src/app/ZupUtility.h"

namespace {

/// Returns a larger area with the same middle. `extraSize` is how much wider and higher it is.
Rect enlarged(const Rect& rect, Size extraSize) {
  return {rect.x - extraSize.width / 2, rect.y - extraSize.height / 2, rect.width + extraSize.width,
          rect.height + extraSize.height};
}

/// Returns the area that a node covers if its anchor is at this point.
Rect boxAt(Point point, const Node& node, Size scale) {
  const Size size{node.size().width * scale.width, node.size().height * scale.height};
  return {point.x - size.width * node.anchor().x, point.y - size.height * node.anchor().y, size.width, size.height};
}

}  // namespace

Rect ZupUtility::getRect(const Node* sprite) {
  return sprite ? boxAt(sprite->position(), *sprite, {sprite->scaleX(), sprite->scaleY()}) : Rect{};
}

/// Makes small sprites easier to tap. A large sprite keeps its area, even if it is drawn small.
Rect ZupUtility::getRect(const Node* sprite, float minSide) {
  if (!sprite) return {};
  const Rect rect = getRect(sprite);
  const Size missingSize{minSide > sprite->size().width ? minSide - rect.width : 0,
                         minSide > sprite->size().height ? minSide - rect.height : 0};
  return enlarged(rect, missingSize);
}

/// On a screen that squeezes the picture vertically, sprites appear nearer to the middle.
Rect ZupUtility::getRectInScale(const Node* sprite) {
  Rect rect = getRect(sprite);
  const float squeeze = director::screenScaleY();
  if (!sprite || squeeze <= 0 || squeeze >= 1) return rect;
  const float height = director::windowSize().height;
  // Every area is moved as far as one at the edge of the screen. Nearer to the middle, this is a little too far.
  const float margin = height * (1 - squeeze) / 2;
  rect.y += sprite->position().y <= height / 2 ? margin : -margin;
  return rect;
}

Rect ZupUtility::getBoundingBox(const Node* node, float extraWidth, float extraHeight) {
  if (!node) return {};
  const Size scaledSize{node->size().width * node->scaleX(), node->size().height * node->scaleY()};
  const Size extraSize = Size{extraWidth, extraHeight} * 2;  // one margin on each side
  return {-extraSize.width / 2, -extraSize.height / 2, scaledSize.width + extraSize.width,
          scaledSize.height + extraSize.height};
}

bool ZupUtility::PtInRect(const Node* sprite, Point point) {
  return sprite && sprite->isVisible() && getRect(sprite).contains(point);
}

bool ZupUtility::PtInRectToSpace(const Node* sprite, Point windowPoint) {
  if (!sprite || !sprite->isVisible()) return false;
  constexpr float margin = 5;  // in points
  const Point pointInSprite = sprite->fromWindow(windowPoint);
  return getBoundingBox(sprite, margin, margin)
      .contains({pointInSprite.x * sprite->scaleX(), pointInSprite.y * sprite->scaleY()});
}

PaintedPicture* ZupUtility::createStroke(Sprite* sprite, float lineWidth, Color color, int opacity) {
  const Size size = sprite->size();
  auto* outline = new PaintedPicture({size.width + 2 * lineWidth, size.height + 2 * lineWidth});
  const Point oldPosition = sprite->position();
  const Look oldLook = sprite->look();  // its colour, opacity and blending
  const bool wasVisible = sprite->isVisible();
  sprite->setColor(color);
  sprite->setOpacity(opacity);
  sprite->setBlend(Blend::add);
  sprite->setVisible(true);
  const Point middle = Point{lineWidth, lineWidth} + sprite->anchorInPoints();
  // The outline consists of copies of the sprite, each moved in another direction.
  outline->begin();
  constexpr int copies = 24;
  for (int i = 0; i < copies; ++i) {
    const double angle = i * 2 * M_PI / copies;
    sprite->setPosition(middle +
                        Point{static_cast<float>(std::sin(angle)), static_cast<float>(std::cos(angle))} * lineWidth);
    outline->paint(*sprite);
  }
  outline->end();
  sprite->setPosition(oldPosition);
  sprite->setColor(oldLook.color);
  sprite->setOpacity(oldLook.opacity);
  sprite->setBlend(oldLook.blend);
  sprite->setVisible(wasVisible);
  // outline->sprite() is the picture inside `outline`, and its position is relative to `outline`. Together, the two
  // positions put the middle of the picture on the middle of the sprite.
  outline->sprite()->setPosition({lineWidth, lineWidth});
  outline->setPosition(oldPosition + Point{size.width / 2 - lineWidth, size.height / 2 - lineWidth} -
                       sprite->anchorInPoints());
  return outline;
}
