#pragma once

#include <memory>
#include <string>
#include <vector>

#include "content/draw/Colors.h"
#include "content/draw/Shapes.h"

/// Surrounds a shape by this many pixels. It also lies under the fill, which must cover it.
struct Edge {
  double width = 0;
  Color color = palette::white;
};

/// With a light colour it is a glow.
struct Shadow {
  double blur = 0;
  Color color = palette::plum.faded(0.45);
  double drop = 0;

  bool falls() const { return blur > 0 || drop != 0; }
};

struct Style {
  /// Blended into each other from the top of the shape to its bottom, or `across` from left to right.
  std::vector<Color> fill = {};
  bool across = false;
  Edge edge = {};
  Shadow shadow = {};
  /// How many pixels of the upper rim catch the light.
  double gloss = 0;
};

struct IconStyle {
  double degrees = 0;
  Edge edge = {};
  Shadow shadow = {};
};

/// A picture in the making.
class Canvas {
 public:
  Canvas(int width, int height);

  void draw(const Shape& shape, const Style& style);
  /// An emoji, `size` pixels high. Sharp up to 128.
  void icon(const std::string& emoji, Point centre, double size, const IconStyle& style = {});
  /// Whatever `drawing` draws shows only within the shape.
  void inside(const Shape& shape, const std::function<void()>& drawing);
  /// `drawing` counts from `origin` on, in units of `scale` pixels.
  void placed(Point origin, double scale, const std::function<void()>& drawing);
  /// As it looks on a wall or on the floor: a pixel to the right leads by `right`, one down by `down`.
  void tilted(Point origin, Point right, Point down, const std::function<void()>& drawing);
  /// No pixel stays half transparent, for pictures behind which the game cuts everything away.
  void harden();
  /// The smallest box that holds everything drawn so far.
  Box drawn() const;
  void savePng(const std::string& path) const;

 private:
  void shine(const Shape& shape, double depth);

  std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface_;
  std::unique_ptr<cairo_t, decltype(&cairo_destroy)> cairo_;
};
