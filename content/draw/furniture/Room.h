#pragma once

#include <vector>

#include "content/draw/Canvas.h"
#include "content/draw/Tiles.h"

/// A material, as the colours of the top, the left and the right side of a thing. The light comes from the upper
/// left.
struct Finish {
  constexpr Finish(uint32_t top, uint32_t left, uint32_t right) : top(top), left(left), right(right) {}

  Color top, left, right;
};

namespace finish {

using namespace palette;
inline constexpr Finish plain{0xfff6ea, 0xf3dcc8, 0xdcbda8};
inline constexpr Finish wood{0xe9b98c, 0xcf9566, 0xa9704a};
inline constexpr Finish darkWood{0xb07a5a, 0x8d5a42, 0x6d4234};
inline constexpr Finish snow{0xffffff, 0xf0eafb, 0xd6cbec};
inline constexpr Finish candy{0xffc3dc, 0xff94bf, 0xe56c9f};
inline constexpr Finish cherry{0xff7f9f, 0xf0507a, 0xc93360};
inline constexpr Finish water{0xd4f2ff, 0x9cd6fb, 0x6fb3e8};
inline constexpr Finish glass{0xffffff, 0xdcf4ff, 0xb4dcfa};
inline constexpr Finish grape{0xd9b8fb, 0xb98af0, 0x9160cf};
inline constexpr Finish leaf{0xbdf3d3, 0x7fdcb4, 0x4fb994};
inline constexpr Finish brass{0xffe9a0, 0xffc64a, 0xe29a2c};
inline constexpr Finish leather{0xd39874, 0xae6b4c, 0x844838};
inline constexpr Finish night{0x6a5cb8, 0x4b3f97, 0x372c78};

}  // namespace finish

/// The direction that an upright surface faces.
enum class Side { left, right };

/// Draws something small, such as a bow or a bottle.
using Ornament = void (*)(Canvas&);

/// Draws things in the perspective of the shop. `a` and `b` are places on the floor, in tiles from the middle of a
/// tile: `a` goes up to the right, away from the viewer, and `b` down to the right. `z` is the height above the floor
/// in pixels.
class ShopProperties {
 public:
  /// `floor` is the middle of the tile on the canvas. shadow() only draws between `left` and `right`, and fades out
  /// there, because the picture of the next tile continues it.
  ShopProperties(Canvas& canvas, Point floor, double left = -1e4, double right = 1e4)
      : canvas(canvas), floor_(floor), left_(left), right_(right) {}

  Point at(double a, double b, double z = 0) const {
    return {floor_.x + tiles::width / 2 * (a + b), floor_.y + tiles::height / 2 * (b - a) - z};
  }

  struct Block {
    double a0, a1, b0, b1, z0, z1;
    double round = 0.02;  // the radius of its upright edges, in tiles
  };
  void block(const Block& block, const Finish& finish) const;
  /// Like block(), but without an outline. It is for parts of something that has an outline already.
  void inlay(const Block& block, const Finish& finish) const;
  /// An upright cylinder. `radius` is in pixels.
  void tube(double a, double b, double radius, double z0, double z1, const Finish& finish) const;
  void disc(double a, double b, double z, double radius, const Style& style) const;
  /// Shapes on upright surfaces. onRight() and roundOnRight() are for a surface that faces right and is at `b`,
  /// onLeft() is for a surface that faces left and is at `a`.
  Shape onRight(double b, double a0, double a1, double z0, double z1) const;
  Shape onLeft(double a, double b0, double b1, double z0, double z1) const;
  Shape roundOnRight(double b, double a, double z, double radius) const;
  /// Distorts a shape as if it were drawn on an upright surface. Its {0, 0} goes to `at`.
  static Shape upright(Side side, Point at, const Shape& shape);
  /// An upright board that has this shape and is `depth` pixels thick.
  void board(Side side, Point at, const Shape& shape, double depth, const Finish& finish) const;
  void ornament(Ornament ornament, Point at, double scale = 1) const;
  void ornament(Ornament ornament, Side side, Point at, double scale = 1) const;
  /// Calls `drawing` with the coordinate system of an upright surface: (0, 0) is at `at`, and the unit is a pixel.
  void on(Side side, Point at, const std::function<void()>& drawing) const;
  /// The shadow of a thing that stands on this part of the floor.
  void shadow(double a0, double a1, double b0, double b1) const;
  void roundShadow(double radius, double a = 0) const;

  Canvas& canvas;

 private:
  using Ring = std::vector<Point>;

  Ring cornersOf(const Block& block) const;
  /// Draws a column that is `depth` pixels high. `head` is the outline of its top, and `sides` is the gradient of its
  /// sides from left to right.
  void column(const Ring& head, double depth, const std::vector<Color>& sides, Color top) const;

  Point floor_;
  double left_, right_;
};
