#pragma once

#include <vector>

#include "engine/Canvas.h"
#include "engine/Texture.h"

/// Cuttings of pictures that lie on each other and move as one, such as the parts of a paper doll. They are put
/// together when they or their size change; in all other frames that one picture is drawn. A machine without a
/// graphics card would give turned pictures ragged edges, and take long for them.
class Collage {
 public:
  /// A box of a picture, and the place of its own space, (0, 0, size), in the collage.
  struct Piece {
    Ptr<Texture> texture;  // in memory
    Rect pixels;
    Size size;
    Transform place;
    Color color;
    uint8_t opacity = 255;
    bool flipX = false;
  };

  /// From the back to the front.
  void set(std::vector<Piece> pieces);
  bool isEmpty() const { return pieces_.empty(); }
  void draw(Canvas& canvas, const Transform& toWindow);

 private:
  void putTogether();

  std::vector<Piece> pieces_;
  Transform toPixels_;  // of the output, from (0, 0) on
  bool isUpToDate_ = false;
  Ptr<Texture> picture_;
  Point corner_;  // the picture's bottom left, in these pixels
};
