#pragma once

#include "engine/Canvas.h"
#include "engine/Frames.h"
#include "engine/Node.h"

/// A picture on the stage. Its anchor is the centre unless it is set otherwise. Opacity, colour and mirroring don't
/// affect its children. Without a texture nothing is drawn.
class Sprite : public Node {
 public:
  Sprite() { setAnchor({0.5f, 0.5f}); }
  explicit Sprite(Texture* texture) : Sprite() { setTexture(texture); }
  explicit Sprite(const Frame& frame) : Sprite() { setFrame(frame); }

  /// Returns a sprite without a texture if the image can't be read.
  static Sprite* fromFile(const std::string& file);

  /// Shows an image file. If it can't be read, the old picture stays.
  void setFile(const std::string& file);
  /// Shows the whole texture. The sprite takes the texture's size; its position and anchor stay the same.
  void setTexture(Texture* texture);
  /// Shows a part of a texture. The sprite takes the size of this part.
  void setFrame(const Frame& frame);
  Texture* texture() const { return frame_.texture; }
  const Frame& frame() const { return frame_; }
  /// Like setFrame(), with the current texture. `areaInPoints` is counted from the top left of the texture.
  void setTextureRect(const Rect& areaInPoints);

  const Look& look() const { return look_; }
  Color color() const { return look_.color; }
  void setColor(Color color) { look_.color = color; }
  int opacity() const { return look_.opacity; }
  /// From 0 to 255. Values outside this range are limited to it.
  void setOpacity(int opacity);
  void setFlipX(bool flip) { look_.flipX = flip; }
  void setFlipY(bool flip) { look_.flipY = flip; }
  void setBlend(Blend blend) { look_.blend = blend; }

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  Frame frame_;
  Look look_;
};

/// A parent for many sprites with the same texture. It keeps this texture in memory. It doesn't make drawing faster,
/// because the canvas already draws neighbouring sprites with the same texture together.
class SpriteBatch : public Node {
 public:
  /// Returns null if the image can't be read.
  static SpriteBatch* fromFile(const std::string& file);
  Texture* texture() const { return texture_; }

 private:
  Ptr<Texture> texture_;
};
