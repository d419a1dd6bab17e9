#pragma once

#include <string>

#include "engine/Sprite.h"

/// A picture that nodes are drawn into, shown as a sprite centred on its own position.
/// Make it, begin(), paint() what should be in it, end().
class RenderTexture : public Node {
 public:
  /// In points, exactly.
  explicit RenderTexture(Size size);

  void begin();
  /// Draws the node where it would stand in a parent whose bottom-left corner is the picture's.
  void paint(Node& node);
  void end();

  Sprite* sprite() const { return sprite_; }
  /// Writes the picture at its full pixel size to a place on the device.
  bool saveJpeg(const std::string& deviceName) const;

 private:
  Size pictureSize_;
  Ptr<Sprite> sprite_;
};
