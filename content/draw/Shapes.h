#pragma once

#include <cairo.h>

#include <functional>
#include <string>
#include <vector>

/// y grows downwards.
struct Point {
  double x, y;
};

struct Box {
  double x, y, width, height;
};

/// Adds an outline to the path of a cairo context.
using Shape = std::function<void(cairo_t*)>;

namespace shapes {

Shape box(Box box, double radius = 0);
Shape circle(Point centre, double radius);
Shape polygon(std::vector<Point> corners);
/// `commands` are written as in an SVG path: M moves, L draws a line, C draws a curve with two control points, and Z
/// closes the outline. All coordinates are absolute.
Shape path(const std::string& commands);
/// A star with five points, one of them at the top.
Shape star(Point centre, double radius);
Shape heart(Point centre, double radius);
/// A star of four slim points.
Shape sparkle(Point centre, double radius);
/// One line of text in the font that most pictures use. The middle of its visible part is at `centre`.
Shape lettering(const std::string& text, double size, Point centre);
/// Like lettering(), but in another font. `font` is written like "NanumSquareRound Bold 20px".
Shape text(const std::string& text, const std::string& font, Point centre);
/// Moves and distorts a shape. Its (0, 0) goes to `origin`, one unit to the right becomes the vector `right`, and one
/// unit down becomes `down`.
Shape tilted(Shape shape, Point origin, Point right, Point down);
/// Turns a shape clockwise around `centre`.
Shape turned(Shape shape, Point centre, double degrees);
Shape joined(std::vector<Shape> shapes);

}  // namespace shapes
