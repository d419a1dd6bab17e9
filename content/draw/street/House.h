#pragma once

#include <array>

#include "content/draw/street/Town.h"

namespace town {

struct Paint {
  Color light, shade;  // the walls to the left and to the right
  Finish roof;
};
inline constexpr Paint rosy{Color(0xfff3f6), Color(0xfbd5e3), {0xffb6d2, 0xf79cc2, 0xe680b0}};
inline constexpr Paint lilacs{Color(0xf8f3ff), Color(0xe2d3f8), {0xd9bcf7, 0xc59ff0, 0xab82dd}};
inline constexpr Paint peachy{Color(0xfff6ec), Color(0xfbdcc8), {0xffc0a4, 0xf9a58c, 0xe48a7c}};
inline constexpr Paint minty{Color(0xf4fcf8), Color(0xd2ece2), {0xaee6d2, 0x8bd3bd, 0x6cb9a8}};
inline constexpr Paint skies{Color(0xf3f8ff), Color(0xd3def8), {0xb9cdfb, 0x9db4f3, 0x8498e0}};
inline constexpr Paint creamy{Color(0xfffbee), Color(0xfbe6c9), {0xd9bcf7, 0xc59ff0, 0xab82dd}};

enum class Roof { gable, hip, flat };

/// What a shop is called and what it sells. If `name` is null, the house isn't a shop.
struct Trade {
  const char* name = nullptr;
  std::array<const char*, 2> goods = {};
  Color awning = palette::pink;
};

struct House {
  double length, depth;  // along the street and away from it, in tiles
  int floors;            // above the ground floor
  Paint paint;
  Roof roof;
  Trade trade = {};
  bool looksLeft = false;  // whether the front is the left one of the two visible walls

  /// The lengths of the two visible walls, in tiles: the first of the right one, the second of the left one.
  double deep() const { return looksLeft ? depth : length; }
  double wide() const { return looksLeft ? length : depth; }
};

/// Draws a house. Its corner that is nearest to the viewer is at the middle of the room.
void draw(const ShopProperties& room, const House& house);

}  // namespace town
