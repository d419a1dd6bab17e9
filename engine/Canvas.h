#pragma once

#include <functional>
#include <span>

#include "engine/Geometry.h"
#include "engine/Pixels.h"

class Texture;

/// How a picture is combined with what is behind it. `add` makes what is behind it brighter, like light.
enum class Blend { normal, add };

struct Look {
  Color color;
  uint8_t opacity = 255;
  bool flipX = false;
  bool flipY = false;
  Blend blend = Blend::normal;

  bool operator==(const Look&) const = default;
};

/// The surface on which nodes are drawn: the window or, from beginPicture() to endPicture(), a new picture.
/// `toWindow` converts the coordinates of a node into points, counted from the bottom left of this surface.
class Canvas {
 public:
  /// A corner of a triangle, and the place in the texture that is drawn there.
  struct Corner {
    Point position;         // in the node's own coordinates
    Point texturePosition;  // in pixels of the texture, from its top left
  };

  /// Begins a new frame with a black window.
  void clear();
  /// The pixels per point where the canvas is drawing now: 2 between beginPicture() and endPicture(). Otherwise this
  /// depends on the size of the window.
  float currentPixelsPerPoint() const;
  /// Draws a part of a texture into the box (0, 0, size) of the node. `textureArea` is the part, in pixels from the
  /// top left of the texture. It must not extend beyond the texture.
  void drawBox(const Texture& texture, const Rect& textureArea, Size size, const Transform& toWindow,
               const Look& look);
  /// Draws triangles; every three corners are one triangle. The flips in `look` are ignored.
  void drawTriangles(const Texture& texture, std::span<const Corner> triangles, const Transform& toWindow,
                     const Look& look);

  /// Until endClip(), nothing is drawn outside this area. `areaInPixels` is counted from the bottom left, with two
  /// pixels per point, whatever the real size of the window is. Clips can be nested; then only the area that they
  /// have in common is drawn.
  void beginClip(const Rect& areaInPixels);
  /// Like the function above, for the box (0, 0, size) of a node. The node must not be rotated.
  void beginClip(Size size, const Transform& toWindow);
  void endClip();

  /// From now on nothing is drawn. Instead, `report` is called with the texture of each picture that would be drawn.
  /// In this way, pictures can be loaded before they are shown (NodeLoading.h). An empty function ends this.
  void reportInsteadOfDrawing(std::function<void(const Texture&)> report);

  enum class Background { transparent, black };
  /// Until endPicture(), everything is drawn into a new picture. `size` is in points. The bottom left of the picture
  /// is (0, 0).
  void beginPicture(Size size, Background background);
  /// Returns the picture, with two pixels per point. From then on, the canvas draws again where it drew before
  /// beginPicture().
  Pixels endPicture();
};
