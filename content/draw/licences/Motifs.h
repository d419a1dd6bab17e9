#pragma once

#include "content/draw/dolls/Busts.h"

/// What the shop can do for somebody, drawn into a square of `size` pixels.
namespace licences {

inline constexpr double size = 144;

struct Motif {
  Color light;  // of the round ground behind it
  std::function<void(Canvas&)> draw;
  bool standsOut = true;  // over the top of its ground
  const char* tool = "";  // an emoji, stuck on at the lower right
};

Shape ground();

/// As its customer wears it afterwards.
Motif hairstyle(const dolls::Bust& customer);

enum class Accent { none, contour, glitter, redDots, sun, moon, stars };
struct MakeUp {
  Color lids, lips, cheeks;
  Accent accent = Accent::none;
};
Motif makeUp(const dolls::Bust& customer, const MakeUp& makeUp);

struct Tan {
  Color skin;
  const char* sign;  // where it comes from, as an emoji
};
Motif tanning(const dolls::Bust& customer, const Tan& tan);

enum class Nail { plain, french, glitter, heart, star, gem };
/// The second tint is for every other nail.
struct Polish {
  dolls::Tint tint, other;
  Nail nail = Nail::plain, otherNail = Nail::plain;
};
Motif nails(const Polish& polish);

enum class Henna { blossom, butterfly, dragon, vine };
Motif henna(Henna pattern);

/// Lying down, with this on the back.
Motif massage(const dolls::Bust& customer, dolls::Strewn strewn, Color towel, const char* tool = "");
/// Sitting, with the clerk's hands on the shoulders, or on the cheeks.
Motif pressed(const dolls::Bust& customer, bool onCheeks);

struct Bath {
  Color light, dark;
  const char* added;   // floats on the water
  const char* beside;  // lies next to it
};
Motif footBath(const Bath& bath);
Motif spa(const dolls::Bust& customer, const Bath& bath);

}  // namespace licences
