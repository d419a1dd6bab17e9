#include "engine/Sprite.h"

#include <algorithm>

namespace {

/// Limits the requested area to the texture. A gauge may ask for more than its full width. It would then show other
/// pictures, too, because the renderer combines several small pictures into one large texture.
Rect limitToTexture(const Texture& texture, const Rect& area) {
  const float left = std::clamp<float>(area.x, 0, texture.pixelWidth());
  const float top = std::clamp<float>(area.y, 0, texture.pixelHeight());
  return {left, top, std::clamp<float>(area.x + area.width, left, texture.pixelWidth()) - left,
          std::clamp<float>(area.y + area.height, top, texture.pixelHeight()) - top};
}

}  // namespace

Sprite* Sprite::fromFile(const std::string& file) { return new Sprite(textures::load(file)); }

void Sprite::setFile(const std::string& file) {
  if (Texture* texture = textures::load(file)) setTexture(texture);
}

void Sprite::setTexture(Texture* texture) {
  if (!texture) return setFrame({});
  setFrame({texture, {0, 0, static_cast<float>(texture->pixelWidth()), static_cast<float>(texture->pixelHeight())}});
}

void Sprite::setFrame(const Frame& frame) {
  // The sprite keeps the requested size. If the texture is smaller, the picture is stretched.
  setSize(frame.textureArea.size() / pixelsPerPoint);
  frame_ = frame;
  if (frame_) frame_.textureArea = limitToTexture(*frame_.texture, frame_.textureArea);
}

void Sprite::setTextureRect(const Rect& areaInPoints) { setFrame({frame_.texture, areaInPoints * pixelsPerPoint}); }

void Sprite::setOpacity(int opacity) { look_.opacity = static_cast<uint8_t>(std::clamp(opacity, 0, 255)); }

void Sprite::draw(Canvas& canvas, const Transform& toWindow) {
  if (frame_) canvas.drawBox(*frame_.texture, frame_.textureArea, size(), toWindow, look_);
}

SpriteBatch* SpriteBatch::fromFile(const std::string& file) {
  Texture* texture = textures::load(file);
  if (!texture) return nullptr;
  auto* batch = new SpriteBatch;
  batch->texture_ = texture;
  return batch;
}
