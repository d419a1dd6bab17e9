#pragma once

#include <functional>
#include <type_traits>

#include "content/draw/furniture/Ornaments.h"

/// A style for all kinds of furniture: its materials, the outline of upright parts, and its ornaments.
struct Series {
  Finish body;
  Finish cloth;
  Finish trim;
  const char* form;  // a path in which x goes from -1 to 1, and y from 0 at the bottom to -1 at the top
  Ornament crest;
  Ornament motif;
};

namespace form {

inline constexpr const char* plain =
    "M -1 0 L -1 -0.84 C -1 -0.95 -0.88 -1 -0.72 -1 L 0.72 -1 C 0.88 -1 1 -0.95 1 -0.84 L 1 0 Z";
inline constexpr const char* arch = "M -1 0 L -1 -0.62 C -1 -0.88 -0.55 -1 0 -1 C 0.55 -1 1 -0.88 1 -0.62 L 1 0 Z";
inline constexpr const char* hearted =
    "M -1 0 L -1 -0.76 C -1 -1.05 -0.25 -1.08 0 -0.88 C 0.25 -1.08 1 -1.05 1 -0.76 L 1 0 Z";
inline constexpr const char* pointed =
    "M -1 0 L -1 -0.7 C -0.95 -0.9 -0.3 -0.82 0 -1 C 0.3 -0.82 0.95 -0.9 1 -0.7 L 1 0 Z";
inline constexpr const char* scalloped =
    "M -1 0 L -1 -0.74 C -1 -0.96 -0.5 -0.98 -0.4 -0.87 C -0.34 -1.04 0.34 -1.04 0.4 -0.87 C 0.5 -0.98 1 -0.96 1 "
    "-0.74 L 1 0 Z";

/// Returns the outline `form` in this size, in pixels. The middle of its lower edge is at {0, 0}.
Shape of(const char* form, double width, double height);

}  // namespace form

/// Returns a function that draws the piece in this series.
template <class... More>
std::function<void(const ShopProperties&, double)> in(const Series& series,
                                                      void (*piece)(const ShopProperties&, const Series&, More...),
                                                      std::type_identity_t<More>... more) {
  return [=, &series](const ShopProperties& room, double) { piece(room, series, more...); };
}

/// A round carpet, with its centre at the middle of the tile. Only series with a crest have one.
void carpet(const ShopProperties& room, const Series& series, double radius);
/// Draws the motif of the series `count` times, in a row along a side. `at` is the middle of the row, and `gap` is
/// the distance in pixels.
void border(const ShopProperties& room, const Series& series, Side side, Point at, int count, double gap,
            double scale = 0.4);
/// A mirror in the form of the series, with its crest on top. `at` is the middle of the lower edge.
void mirror(const ShopProperties& room, const Series& series, Side side, Point at, double width, double height);

namespace series {

using namespace ornament;

/// Ordered from the simplest to the most expensive one.
inline constexpr Series basic{finish::wood, finish::plain, finish::snow, form::plain, none, none};
inline constexpr Series linen{finish::wood, finish::leaf, finish::wood, form::plain, none, none};
inline constexpr Series enamel{finish::water, finish::plain, finish::snow, form::plain, none, none};
inline constexpr Series cottage{finish::plain, finish::snow, finish::wood, form::plain, none, none};
inline constexpr Series oak{finish::wood, finish::plain, finish::darkWood, form::arch, none, leaf};
inline constexpr Series market{finish::wood, finish::leaf, finish::wood, form::plain, none, button};
inline constexpr Series red{finish::cherry, finish::cherry, finish::snow, form::arch, none, button};
inline constexpr Series pastel{finish::candy, finish::candy, finish::snow, form::arch, none, button};
inline constexpr Series sky{finish::water, finish::water, finish::snow, form::arch, bubbles, drop};
inline constexpr Series meadow{finish::leaf, finish::snow, finish::leaf, form::scalloped, daisy, daisy};
inline constexpr Series bud{finish::leaf, finish::candy, finish::brass, form::scalloped, tulip, blossom};
inline constexpr Series princess{finish::candy, finish::candy, finish::snow, form::hearted, bow, heart};
inline constexpr Series hearts{finish::cherry, finish::snow, finish::candy, form::hearted, heart, heart};
inline constexpr Series boutique{finish::darkWood, finish::cherry, finish::plain, form::arch, bag, heart};
inline constexpr Series sea{finish::snow, finish::leaf, finish::candy, form::scalloped, shell, shell};
inline constexpr Series clouds{finish::snow, finish::water, finish::snow, form::scalloped, cloud, cloud};
inline constexpr Series crystal{finish::glass, finish::snow, finish::snow, form::arch, gem, gem};
inline constexpr Series club{finish::leather, finish::leather, finish::brass, form::pointed, none, button};
inline constexpr Series orient{finish::darkWood, finish::cherry, finish::brass, form::pointed, henna, henna};
inline constexpr Series stage{finish::cherry, finish::cherry, finish::brass, form::pointed, star, star};
inline constexpr Series space{finish::night, finish::grape, finish::brass, form::pointed, planet, star};
inline constexpr Series jewel{finish::grape, finish::grape, finish::brass, form::pointed, gem, gem};
inline constexpr Series palace{finish::grape, finish::grape, finish::brass, form::pointed, crown, gem};
inline constexpr Series royal{finish::night, finish::grape, finish::brass, form::pointed, crown, gem};
inline constexpr Series dream{finish::snow, finish::candy, finish::brass, form::scalloped, crown, star};
inline constexpr Series dreamOrient{finish::snow, finish::cherry, finish::brass, form::scalloped, crown, henna};
inline constexpr Series treasure{finish::brass, finish::night, finish::brass, form::pointed, crown, gem};

}  // namespace series
