#pragma once

#include <functional>
#include <span>

#include "engine/Geometry.h"
#include "engine/Pixels.h"

class Texture;

enum class Blend { normal, add };

/// Colour, opacity, mirroring and blending of a picture that is drawn.
struct Look {
  Color color;
  uint8_t opacity = 255;
  bool flipX = false;
  bool flipY = false;
  Blend blend = Blend::normal;

  bool operator==(const Look&) const = default;
};

/// The surface on which nodes are drawn. `toWindow` always converts the coordinates of a node into those of the
/// window.
class Canvas {
 public:
  struct Corner {
    Point point;    // in the node's own coordinates
    Point texture;  // in pixels of the texture, from its top left
  };

  void clear();
  /// Output pixels per point: 2 while a picture is drawn; in the window it depends on the window's size.
  float currentPixelsPerPoint() const;
  /// Draws a part of a texture into the box (0, 0, size) of the node. `textureArea` is the part, in pixels from the
  /// top left of the texture. It must not extend beyond the texture.
  void drawBox(const Texture& texture, const Rect& textureArea, Size size, const Transform& toWindow,
               const Look& look);
  /// Draws triangles; every three corners are one triangle. The flips in `look` are ignored.
  void drawTriangles(const Texture& texture, std::span<const Corner> triangles, const Transform& toWindow,
                     const Look& look);

  /// Until endClip(), nothing is drawn outside this area. `areaInPixels` is in pixels of the 960 x 640 window,
  /// counted from its bottom left. Clips can be nested; then only the area that they have in common is drawn.
  void beginClip(const Rect& areaInPixels);
  /// The same for the box (0, 0, size) of a node. The node must not be rotated.
  void beginClip(Size size, const Transform& toWindow);
  void endClip();

  /// From now on nothing is drawn. Instead, `report` is called with the texture of each picture that would be drawn.
  /// An empty function ends this.
  void setTextureReporter(std::function<void(const Texture&)> report);

  enum class Background { transparent, black };
  /// Until endPicture(), everything is drawn into a new picture. `size` is in points. The bottom left of the picture
  /// is (0, 0).
  void beginPicture(Size size, Background background);
  /// Returns the picture, with two pixels per point. What is drawn after this goes where it went before
  /// beginPicture().
  Pixels endPicture();
};
