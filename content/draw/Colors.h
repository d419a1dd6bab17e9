#pragma once

#include <cstdint>

/// The inline namespace keeps this type apart from the engine's, because the tests link both.
inline namespace drawing {

struct Color {
  /// Written as on the web: 0xff8800 is orange.
  constexpr explicit Color(uint32_t rgb)
      : red((rgb >> 16 & 255) / 255.0), green((rgb >> 8 & 255) / 255.0), blue((rgb & 255) / 255.0) {}
  constexpr Color faded(double to) const {
    Color color = *this;
    color.alpha = to;
    return color;
  }
  constexpr Color mixed(Color other, double share) const {
    Color color = *this;
    color.red += (other.red - red) * share;
    color.green += (other.green - green) * share;
    color.blue += (other.blue - blue) * share;
    return color;
  }

  double red, green, blue;
  double alpha = 1;
};

}  // namespace drawing

/// Pictures take most of their colours from here, so that they look like one game. Each row goes from light to dark.
namespace palette {

inline constexpr Color white{0xffffff};
inline constexpr Color blush{0xffe0ee}, pink{0xff9ac6}, rose{0xff4a90}, cerise{0xc92a72};
inline constexpr Color lilac{0xe6dcff}, lavender{0xc998f2}, violet{0x9658dc}, plum{0x6e2e84};
inline constexpr Color orchid{0xdf80e6}, iris{0x8a78f6};
inline constexpr Color cream{0xfff8dc}, butter{0xffe88a}, gold{0xffbe3b}, amber{0xf5962a};
inline constexpr Color peach{0xffdcc4}, salmon{0xff9f82}, coral{0xff6553};
inline constexpr Color mint{0x9cecc4}, teal{0x36bf9f};
/// For skin and hair, and for the text that the game writes on light panels.
inline constexpr Color skin{0xffe3d0}, tan{0xf7bfa0}, chestnut{0x9a5a44}, brown{0x654623}, umber{0x5c3430};
inline constexpr Color ice{0xdcf4ff}, sky{0x98ceff}, blue{0x5a8cf6};

}  // namespace palette
