#pragma once

#include "content/draw/dolls/Busts.h"

/// The pictures of what the shop offers to its customers. Each fills a square of `size` pixels.
namespace licences {

inline constexpr double size = 144;

struct Motif {
  Color light;  // the colour of the round background
  std::function<void(Canvas&)> draw;
  bool standsOut = true;  // whether it reaches beyond the background at the top
  const char* tool = "";  // an emoji, stuck on at the lower right
};

Shape ground();

Motif hairstyle(const dolls::Bust& customer);

enum class Accent { none, contour, glitter, redDots, sun, moon, stars };
struct MakeUp {
  Color lids, lips, cheeks;
  Accent accent = Accent::none;
};
Motif makeUp(const dolls::Bust& customer, const MakeUp& makeUp);

struct Tan {
  Color skin;
  const char* sign;  // an emoji for the kind of tanning
};
Motif tanning(const dolls::Bust& customer, const Tan& tan);

enum class Nail { plain, french, glitter, heart, star, gem };
/// `other` and `otherNail` are for every second nail.
struct Polish {
  dolls::Tint tint, other;
  Nail nail = Nail::plain, otherNail = Nail::plain;
};
Motif nails(const Polish& polish);

enum class Henna { blossom, butterfly, dragon, vine };
Motif henna(Henna pattern);

/// A customer who lies down, with a towel. `strewn` lies on the back. If it is Strewn::nothing, the hands of a clerk
/// are there instead.
Motif massage(const dolls::Bust& customer, dolls::Strewn strewn, Color towel, const char* tool = "");
/// A customer who sits. The clerk's hands are on the cheeks if `onCheeks` is true, otherwise on the shoulders.
Motif pressed(const dolls::Bust& customer, bool onCheeks);

struct Bath {
  Color light, dark;
  const char* added;   // an emoji that floats on the water
  const char* beside;  // an emoji that lies next to the bath
};
Motif footBath(const Bath& bath);
Motif spa(const dolls::Bust& customer, const Bath& bath);

}  // namespace licences
