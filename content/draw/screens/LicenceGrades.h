#pragma once

#include "content/draw/Canvas.h"

/// The names and colours of the licences' grades. They are the same on all screens, so that players recognise them.
namespace grades {

struct Look {
  const char* name;
  Color light, dark;  // for the bands on its cards
  Color glow, ground;
  Color metal;
  int rays;
};

inline constexpr Look normal{
    "일반", Color{0xb0437f}, Color{0x6d2464}, Color{0xffc4dc}, Color{0xfff2f7}, Color{0xff9ac6}, 12};
inline constexpr Look middle{
    "중급", Color{0x5c8fe8}, Color{0x2c3f98}, Color{0xa9d4ff}, Color{0xe4f3ff}, Color{0xb9cbe6}, 10};
inline constexpr Look high{
    "상급", Color{0xf09a2c}, Color{0xa04a14}, Color{0xffc94f}, Color{0xfff0b8}, Color{0xffc23a}, 14};
inline constexpr Look legend{
    "전설", Color{0x8b4fe0}, Color{0x35126e}, Color{0xb27bff}, Color{0xffd3f1}, Color{0xff8fd6}, 18};

/// A pennant with the name of the grade.
void label(Canvas& canvas, const Look& look, Point centre);
/// A round badge of 46 x 46 pixels.
void badge(Canvas& canvas, const Look& look);

}  // namespace grades
