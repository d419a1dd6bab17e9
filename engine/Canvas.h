#pragma once

#include <functional>
#include <span>

#include "engine/Geometry.h"
#include "engine/Pixels.h"

class Texture;

enum class Blend { normal, add };

/// How a picture is coloured and turned when it is drawn.
struct Look {
  Color color;
  uint8_t opacity = 255;
  bool flipX = false;
  bool flipY = false;
  Blend blend = Blend::normal;

  bool operator==(const Look&) const = default;
};

/// What nodes draw on.
class Canvas {
 public:
  struct Corner {
    Point point;    // in the drawer's own space
    Point texture;  // pixels of the texture, from its top left
  };

  void clear();
  /// How large a point is just now: in a window more than in pictures, or less.
  float pixelsAPoint() const;
  /// Draws a part of a texture, in its pixels from the top left and not beyond it, into the box (0, 0, size) of the
  /// drawer's space.
  void drawBox(const Texture& texture, const Rect& pixels, Size size, const Transform& toWindow, const Look& look);
  /// Draws triangles, three corners each. The look's flips are the drawer's affair.
  void drawTriangles(const Texture& texture, std::span<const Corner> triangles, const Transform& toWindow,
                     const Look& look);

  /// Until endClip, nothing is drawn outside the rectangle, given in pixels of the 960 x 640 window.
  /// A clip inside a clip shows what both let through.
  void beginClip(const Rect& pixels);
  /// The same for the box (0, 0, size) of the drawer's space, which has to be upright: it follows as the drawer
  /// moves.
  void beginClip(Size size, const Transform& toWindow);
  void endClip();

  /// Until it is called with none, `look` is told of each picture that would be seen, and nothing is drawn.
  void lookOnly(std::function<void(const Texture&)> look);

  enum class Ground { transparent, black };
  /// From here on everything goes into a picture of this many points, bottom left at (0, 0).
  void beginPicture(Size size, Ground ground);
  /// Back to what was drawn on before; answers the picture, two pixels a point.
  Pixels endPicture();
};
