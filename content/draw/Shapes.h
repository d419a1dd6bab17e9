#pragma once

#include <cairo.h>

#include <functional>
#include <string>
#include <vector>

/// Pixels from the top left corner, y down.
struct Point {
  double x, y;
};

struct Box {
  double x, y, width, height;
};

/// Adds an outline to the path of a cairo context. Any function that does so is a shape.
using Shape = std::function<void(cairo_t*)>;

namespace shapes {

Shape box(Box box, double radius = 0);
Shape circle(Point centre, double radius);
Shape polygon(std::vector<Point> corners);
/// Written as in a vector drawing: M moves, L draws a line, C a curve with two handles, Z closes. Always with
/// absolute places.
Shape path(const std::string& commands);
/// Five points, one of them up.
Shape star(Point centre, double radius);
Shape heart(Point centre, double radius);
/// A star of four slim points.
Shape sparkle(Point centre, double radius);
/// One line of text, its visible part centred, in the face that all pictures are lettered with.
Shape lettering(const std::string& text, double size, Point centre);
/// The same in another: `font` is a family, a weight and a size, "NanumSquareRound Bold 20px".
Shape text(const std::string& text, const std::string& font, Point centre);
/// Counted from `origin` on, where a unit to the right leads by `right` and one down by `down`.
Shape tilted(Shape shape, Point origin, Point right, Point down);
/// Clockwise.
Shape turned(Shape shape, Point centre, double degrees);
Shape joined(std::vector<Shape> shapes);

}  // namespace shapes
