#include "engine/Sprite.h"

#include <algorithm>

Sprite* Sprite::fromFile(const std::string& file) { return new Sprite(textures::load(file)); }

bool Sprite::setFile(const std::string& file) {
  Texture* texture = textures::load(file);
  if (texture) setTexture(texture);
  return texture != nullptr;
}

void Sprite::setTexture(Texture* texture) {
  if (!texture) return setFrame({});
  setFrame({texture, {0, 0, static_cast<float>(texture->pixelWidth()), static_cast<float>(texture->pixelHeight())}});
}

void Sprite::setFrame(const Frame& frame) {
  frame_ = frame;
  setSize(frame.pixels.size() / pixelsPerPoint);
}

void Sprite::setTextureRect(const Rect& points) { setFrame({frame_.texture, points * pixelsPerPoint}); }

void Sprite::setOpacity(int opacity) { look_.opacity = static_cast<uint8_t>(std::clamp(opacity, 0, 255)); }

void Sprite::draw(Canvas& canvas, const Transform& toWindow) {
  if (frame_) canvas.drawBox(*frame_.texture, frame_.pixels, size(), toWindow, look_);
}

SpriteBatch* SpriteBatch::fromFile(const std::string& file) {
  Texture* texture = textures::load(file);
  if (!texture) return nullptr;
  auto* batch = new SpriteBatch;
  batch->texture_ = texture;
  return batch;
}
