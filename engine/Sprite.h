#pragma once

#include "engine/Canvas.h"
#include "engine/Frames.h"
#include "engine/Node.h"

/// A picture on the stage. Its position is where its anchor stands, the centre unless set otherwise.
/// Opacity, colour and mirroring are its own and do not reach its children. Without a texture nothing is drawn.
class Sprite : public Node {
 public:
  Sprite() { setAnchor({0.5f, 0.5f}); }
  explicit Sprite(Texture* texture) : Sprite() { setTexture(texture); }
  explicit Sprite(const Frame& frame) : Sprite() { setFrame(frame); }

  /// A sprite without a texture when the image cannot be read.
  static Sprite* fromFile(const std::string& file);

  /// Shows an image file; false when it cannot be read.
  bool setFile(const std::string& file);
  /// Shows a texture whole. Place and anchor stay, the size follows.
  void setTexture(Texture* texture);
  void setFrame(const Frame& frame);
  Texture* texture() const { return frame_.texture; }
  const Frame& frame() const { return frame_; }
  /// Shows a part of the texture, in points from its top left, and takes that size: gauges grow so.
  void setTextureRect(const Rect& points);

  const Look& look() const { return look_; }
  Color color() const { return look_.color; }
  void setColor(Color color) { look_.color = color; }
  int opacity() const { return look_.opacity; }
  /// 0 to 255; what lies outside is brought to the nearer end.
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

/// A node for many sprites of one texture. They keep a z of their own inside it; neighbours of one texture are
/// drawn in one go wherever they stand, so it only names the texture they share.
class SpriteBatch : public Node {
 public:
  /// Null when the image cannot be read.
  static SpriteBatch* fromFile(const std::string& file);
  Texture* texture() const { return texture_; }

 private:
  Ptr<Texture> texture_;
};
