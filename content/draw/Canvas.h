#pragma once

#include <memory>
#include <string>
#include <vector>

#include "content/draw/Colors.h"
#include "content/draw/Shapes.h"

/// A border that extends `width` pixels beyond the outline of a shape, and just as far into the shape. A fill covers
/// the inner half, unless it is transparent.
struct Edge {
  double width = 0;
  Color color = palette::white;
};

/// A shadow that is `drop` pixels below the shape. With a light colour it looks like a glow.
struct Shadow {
  double blur = 0;
  Color color = palette::plum.faded(0.45);
  double drop = 0;

  bool falls() const { return blur > 0 || drop != 0; }
};

struct Style {
  /// The colours of a gradient from the top of the shape to its bottom, or from left to right if `across` is true.
  std::vector<Color> fill = {};
  bool across = false;
  Edge edge = {};
  Shadow shadow = {};
  /// The height of the bright stripe along the upper rim, in pixels. 0 for none.
  double gloss = 0;
};

struct IconStyle {
  double degrees = 0;
  Edge edge = {};
  Shadow shadow = {};
};

class Canvas {
 public:
  Canvas(int width, int height);

  void draw(const Shape& shape, const Style& style);
  /// Draws an emoji, or the Emblem that replaces it, `size` pixels high. Above 128 pixels, emojis of the font are
  /// blurred.
  void icon(const std::string& emoji, Point centre, double size, const IconStyle& style = {});
  /// Calls `drawing`, and cuts off everything that it draws outside the shape.
  void inside(const Shape& shape, const std::function<void()>& drawing);
  /// Calls `drawing` with another coordinate system: (0, 0) is at `origin`, and one unit is `scale` pixels long.
  void placed(Point origin, double scale, const std::function<void()>& drawing);
  /// Calls `drawing` with a tilted coordinate system, for example to draw on a wall or on the floor. (0, 0) is at
  /// `origin`, one unit to the right becomes the vector `right`, and one unit down becomes `down`.
  void tilted(Point origin, Point right, Point down, const std::function<void()>& drawing);
  /// Makes every pixel either opaque or fully transparent.
  void harden();
  /// The smallest box that holds everything drawn so far.
  Box drawn() const;
  void savePng(const std::string& path) const;

 private:
  void shine(const Shape& shape, double depth);

  std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface_;
  std::unique_ptr<cairo_t, decltype(&cairo_destroy)> cairo_;
};
