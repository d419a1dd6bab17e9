#include "content/draw/Shapes.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <sstream>
#include <stdexcept>

#include "content/draw/Line.h"

namespace {

constexpr double quarter = std::numbers::pi / 2;

}  // namespace

Shape shapes::box(Box box, double radius) {
  const double r = std::min({radius, box.width / 2, box.height / 2});
  return [=](cairo_t* cairo) {
    cairo_new_sub_path(cairo);
    cairo_arc(cairo, box.x + r, box.y + r, r, 2 * quarter, 3 * quarter);
    cairo_arc(cairo, box.x + box.width - r, box.y + r, r, 3 * quarter, 4 * quarter);
    cairo_arc(cairo, box.x + box.width - r, box.y + box.height - r, r, 0, quarter);
    cairo_arc(cairo, box.x + r, box.y + box.height - r, r, quarter, 2 * quarter);
    cairo_close_path(cairo);
  };
}

Shape shapes::circle(Point centre, double radius) {
  return box({centre.x - radius, centre.y - radius, 2 * radius, 2 * radius}, radius);
}

Shape shapes::polygon(std::vector<Point> corners) {
  return [corners = std::move(corners)](cairo_t* cairo) {
    cairo_new_sub_path(cairo);
    for (const Point corner : corners) cairo_line_to(cairo, corner.x, corner.y);
    cairo_close_path(cairo);
  };
}

Shape shapes::path(const std::string& commands) {
  return [=](cairo_t* cairo) {
    std::istringstream in(commands);
    const auto next = [&in] {
      Point point{};
      if (!(in >> point.x >> point.y)) throw std::runtime_error("A path lacks a number: " + in.str());
      return point;
    };
    for (char command; in >> command;) {
      if (command == 'Z') {
        cairo_close_path(cairo);
        continue;
      }
      const Point first = next();
      if (command == 'M') {
        cairo_move_to(cairo, first.x, first.y);
      } else if (command == 'L') {
        cairo_line_to(cairo, first.x, first.y);
      } else if (command == 'C') {
        const Point second = next();
        const Point end = next();
        cairo_curve_to(cairo, first.x, first.y, second.x, second.y, end.x, end.y);
      } else {
        throw std::runtime_error("A path has no command " + std::string(1, command) + ": " + in.str());
      }
    }
  };
}

Shape shapes::star(Point centre, double radius) {
  std::vector<Point> corners;
  for (int i = 0; i < 10; ++i) {
    const double away = i % 2 ? radius * 0.54 : radius;
    const double angle = (i / 2.5 - 1) * quarter;
    corners.push_back({centre.x + away * std::cos(angle), centre.y + away * std::sin(angle)});
  }
  return polygon(std::move(corners));
}

Shape shapes::heart(Point centre, double radius) {
  return [=](cairo_t* cairo) {
    const auto [x, y] = centre;
    const double r = radius;
    cairo_move_to(cairo, x, y + 0.9 * r);
    cairo_curve_to(cairo, x - 0.6 * r, y + 0.45 * r, x - r, y + 0.1 * r, x - r, y - 0.3 * r);
    cairo_curve_to(cairo, x - r, y - 1.05 * r, x - 0.2 * r, y - 1.05 * r, x, y - 0.45 * r);
    cairo_curve_to(cairo, x + 0.2 * r, y - 1.05 * r, x + r, y - 1.05 * r, x + r, y - 0.3 * r);
    cairo_curve_to(cairo, x + r, y + 0.1 * r, x + 0.6 * r, y + 0.45 * r, x, y + 0.9 * r);
    cairo_close_path(cairo);
  };
}

Shape shapes::sparkle(Point centre, double radius) {
  return [=](cairo_t* cairo) {
    const double waist = radius * 0.12;
    const auto [x, y] = centre;
    cairo_move_to(cairo, x, y - radius);
    cairo_curve_to(cairo, x + waist, y - waist, x + waist, y - waist, x + radius, y);
    cairo_curve_to(cairo, x + waist, y + waist, x + waist, y + waist, x, y + radius);
    cairo_curve_to(cairo, x - waist, y + waist, x - waist, y + waist, x - radius, y);
    cairo_curve_to(cairo, x - waist, y - waist, x - waist, y - waist, x, y - radius);
    cairo_close_path(cairo);
  };
}

Shape shapes::lettering(const std::string& text, double size, Point centre) {
  return shapes::text(text, "NanumSquareRound ExtraBold " + std::to_string(size) + "px", centre);
}

Shape shapes::text(const std::string& text, const std::string& font, Point centre) {
  return [=](cairo_t* cairo) { Line(cairo, text, font).addPath(centre); };
}

Shape shapes::tilted(Shape shape, Point origin, Point right, Point down) {
  return [=, shape = std::move(shape)](cairo_t* cairo) {
    const cairo_matrix_t matrix{right.x, right.y, down.x, down.y, origin.x, origin.y};
    cairo_save(cairo);
    cairo_transform(cairo, &matrix);
    shape(cairo);
    cairo_restore(cairo);
  };
}

Shape shapes::turned(Shape shape, Point centre, double degrees) {
  return [=, shape = std::move(shape)](cairo_t* cairo) {
    cairo_save(cairo);
    cairo_translate(cairo, centre.x, centre.y);
    cairo_rotate(cairo, degrees / 90 * quarter);
    cairo_translate(cairo, -centre.x, -centre.y);
    shape(cairo);
    cairo_restore(cairo);
  };
}

Shape shapes::joined(std::vector<Shape> shapes) {
  return [shapes = std::move(shapes)](cairo_t* cairo) {
    for (const Shape& shape : shapes) shape(cairo);
  };
}
