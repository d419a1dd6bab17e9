#pragma once

#include <string>

#include "engine/Sprite.h"

/// A picture into which nodes are drawn. It is shown as a sprite, centred at the position of this node. Call begin(),
/// then paint() for each node, then end().
class RenderTexture : public Node {
 public:
  /// `size` is in points.
  explicit RenderTexture(Size size);

  void begin();
  /// Draws the node. Its position is relative to the bottom-left corner of the picture.
  void paint(Node& node);
  void end();

  Sprite* sprite() const { return sprite_; }
  /// Writes the picture, with two pixels per point, to a path on the device.
  bool saveJpeg(const std::string& deviceName) const;

 private:
  Size pictureSize_;
  Ptr<Sprite> sprite_;
};
