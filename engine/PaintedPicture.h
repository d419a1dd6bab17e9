#pragma once

#include <string>

#include "engine/Sprite.h"

/// A node that shows a picture of other nodes, centred at its position. To make the picture, call begin(), then
/// paint() for each of the other nodes, then end().
class PaintedPicture : public Node {
 public:
  /// `size` is in points.
  explicit PaintedPicture(Size size);

  void begin();
  /// Draws the node. Its position is relative to the bottom-left corner of the picture.
  void paint(Node& node);
  void end();

  Sprite* sprite() const { return sprite_; }
  /// Writes the picture, with two pixels per point, to a path on the device (Files.h). Returns false if this fails.
  bool saveJpeg(const std::string& devicePath) const;

 private:
  Size pictureSize_;
  Ptr<Sprite> sprite_;
};
