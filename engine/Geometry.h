#pragma once

#include <cstdint>

/// Lengths on the screen are measured in points. Images have two pixels per point, in width and in height.
inline constexpr float pixelsPerPoint = 2;

/// A position, in points unless a comment says otherwise. The window has 480 x 320 points. The origin is at the
/// bottom left, and y points up.
struct Point {
  float x = 0;
  float y = 0;

  bool operator==(const Point&) const = default;
  constexpr Point operator+(Point other) const { return {x + other.x, y + other.y}; }
  constexpr Point operator-(Point other) const { return {x - other.x, y - other.y}; }
  constexpr Point operator*(float factor) const { return {x * factor, y * factor}; }
};

struct Size {
  float width = 0;
  float height = 0;

  bool operator==(const Size&) const = default;
  Size operator*(float factor) const { return {width * factor, height * factor}; }
  Size operator/(float divisor) const { return {width / divisor, height / divisor}; }
};

/// (x, y) is the bottom-left corner. In textures, where y points down, it is the top left.
struct Rect {
  float x = 0;
  float y = 0;
  float width = 0;
  float height = 0;

  bool operator==(const Rect&) const = default;
  Rect operator*(float factor) const { return {x * factor, y * factor, width * factor, height * factor}; }
  Size size() const { return {width, height}; }
  /// Also true for points on the edge.
  bool contains(Point p) const { return p.x >= x && p.x <= x + width && p.y >= y && p.y <= y + height; }
};

struct Color {
  uint8_t red = 255;
  uint8_t green = 255;
  uint8_t blue = 255;

  bool operator==(const Color&) const = default;
};

/// Converts points from one coordinate system into another: x' = a x + c y + tx, y' = b x + d y + ty. For example,
/// Transform{1, 0, 0, 1, 10, 20} only moves points by (10, 20), and Transform{2, 0, 0, 2, 0, 0} doubles the size.
struct Transform {
  float a = 1, b = 0, c = 0, d = 1;
  float tx = 0, ty = 0;

  bool operator==(const Transform&) const = default;
  Point apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
  /// Applies `inner` first, then this transform.
  Transform operator*(const Transform& inner) const {
    return {a * inner.a + c * inner.b, b * inner.a + d * inner.b,        a * inner.c + c * inner.d,
            b * inner.c + d * inner.d, a * inner.tx + c * inner.ty + tx, b * inner.tx + d * inner.ty + ty};
  }
  /// The transform in the opposite direction. If the scale is 0, there is none, and the returned transform changes
  /// nothing.
  Transform inverse() const {
    const float determinant = a * d - b * c;
    if (determinant == 0) return {};
    const float scale = 1 / determinant;
    return {d * scale, -b * scale, -c * scale, a * scale, (c * ty - d * tx) * scale, (b * tx - a * ty) * scale};
  }
  bool isAxisAligned() const { return b == 0 && c == 0; }
};
