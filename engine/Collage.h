#pragma once

#include <vector>

#include "engine/Canvas.h"
#include "engine/Texture.h"

/// Parts of pictures that lie on top of each other and move together, such as the parts of a paper doll. They are
/// combined into one picture, which is only made again when it has to look different. On machines without a graphics
/// card, drawing them one by one would be slow.
class Collage {
 public:
  /// A rectangular part of a texture. It fills the box (0, 0, size), and `toCollage` converts the coordinates of this
  /// box into those of the collage.
  struct Piece {
    Ptr<Texture> texture;  // its pixels have to be in memory: Texture::Storage::memory
    Rect textureArea;
    Size size;
    Transform toCollage;
    Color color;
    uint8_t opacity = 255;
    bool flipX = false;
  };

  /// `pieces` have to be in order from the back to the front.
  void setPieces(std::vector<Piece> pieces);
  bool isEmpty() const { return pieces_.empty(); }
  void draw(Canvas& canvas, const Transform& toWindow);

 private:
  void combinePieces();

  std::vector<Piece> pieces_;
  /// Converts the collage's coordinates into pixels of the canvas. It doesn't contain the collage's position, so that
  /// the picture can still be used when the collage has moved.
  Transform toPixels_;
  bool isUpToDate_ = false;
  Ptr<Texture> combinedPicture_;
  Point pictureCorner_;  // bottom left of `combinedPicture_`, in pixels of the canvas from the collage's origin
};
