#include "content/draw/screens/Wishes.h"

#include "content/draw/screens/Icons.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{3, plum};
constexpr Edge thin{2, plum};

}  // namespace

/// A face and a question mark: the person wants advice about a hairstyle.
void wishes::advice(Canvas& canvas) {
  canvas.draw(path("M 32 3 C 52 3 60 18 58 36 C 58 48 62 52 62 58 C 52 62 44 60 40 56 L 24 56 C 20 60 12 62 2 58 "
                   "C 2 52 6 48 6 36 C 4 18 12 3 32 3 Z"),
              {.fill = {Color{0xb0694c}, Color{0x74402f}}, .edge = line, .gloss = 4});
  canvas.draw(path("M 14 30 C 24 28 34 24 40 17 C 44 24 48 28 50 30 C 51 48 44 58 32 58 C 20 58 13 48 14 30 Z"),
              {.fill = {skin, tan}, .edge = {1.5, umber}});
  canvas.draw(lettering("?", 34, {32, 42}), {.fill = {rose}, .edge = {1.5, white}});
}

void wishes::magazine(Canvas& canvas) {
  const auto lean = [](Shape shape) { return turned(std::move(shape), {32, 32}, -9); };
  canvas.draw(lean(box({14, 7, 42, 54}, 4)), {.fill = {white, lilac}, .edge = line});
  canvas.draw(lean(box({10, 4, 42, 54}, 4)), {.fill = {pink, rose}, .edge = line});
  canvas.draw(lean(box({15, 9, 32, 10}, 3)), {.fill = {white}});
  canvas.draw(lean(shapes::heart({31, 38}, 14)), {.fill = {butter, gold}, .edge = thin});
}

void wishes::cookie(Canvas& canvas) {
  canvas.draw(circle({32, 32}, 27), {.fill = {Color{0xf6cf92}, Color{0xd99a52}}, .edge = line, .gloss = 4});
  for (const auto& [x, y, radius] :
       {std::tuple{21.0, 21.0, 5.0}, {39, 17, 4}, {47, 33, 5}, {29, 35, 5}, {17, 40, 4}, {38, 48, 5}})
    canvas.draw(circle({x, y}, radius), {.fill = {chestnut, umber}});
}

void wishes::coffee(Canvas& canvas) {
  canvas.draw(circle({49, 37}, 10), {.edge = {5.5, plum}});
  canvas.draw(circle({49, 37}, 10), {.edge = {2.5, white}});
  canvas.draw(path("M 7 24 L 49 24 C 49 46 44 58 28 58 C 12 58 7 46 7 24 Z"), {.fill = {white, blush}, .edge = line});
  canvas.draw(path("M 11 28 L 45 28 L 44 33 L 12 33 Z"), {.fill = {chestnut, umber}});
  canvas.draw(shapes::heart({28, 45}, 8), {.fill = {rose}});
  for (const char* steam : {"M 20 17 C 14 12 25 9 20 3", "M 34 17 C 28 12 39 9 34 3"})
    canvas.draw(path(steam), {.edge = {2.2, lavender}});
}

namespace {

void curlers(Canvas& canvas) {
  for (const double y : {6.0, 24.0, 42.0}) {
    const Box roll{12, y, 40, 15};
    canvas.draw(box(roll, 7), {.fill = {pink, rose}, .edge = line, .gloss = 3});
    for (const double x : {22.0, 32.0, 42.0})
      canvas.draw(path("M " + std::to_string(x) + " " + std::to_string(y + 3) + " L " + std::to_string(x) + " " +
                       std::to_string(y + 12)),
                  {.edge = {1.4, white}});
  }
}

void shampoo(Canvas& canvas) {
  canvas.draw(joined({box({24, 12, 12, 12}, 2), box({14, 4, 24, 9}, 4)}), {.fill = {white, lilac}, .edge = line});
  canvas.draw(box({12, 22, 34, 38}, 9), {.fill = {mint, teal}, .edge = line, .gloss = 4});
  canvas.draw(box({18, 34, 22, 16}, 5), {.fill = {white}});
  for (const auto& [x, y, radius] : {std::tuple{50.0, 26.0, 9.0}, {55, 44, 6}, {46, 11, 5}})
    canvas.draw(circle({x, y}, radius), {.fill = {white, ice}, .edge = {2, blue}});
}

/// A person and a question mark: a clerk is missing.
void clerk(Canvas& canvas) {
  canvas.draw(path("M 6 62 C 6 44 16 40 28 40 C 40 40 50 44 50 62 Z"), {.fill = {pink, rose}, .edge = line});
  canvas.draw(circle({28, 24}, 18), {.fill = {chestnut, umber}, .edge = line});
  canvas.draw(circle({28, 28}, 12), {.fill = {skin, tan}});
  canvas.draw(lettering("?", 34, {52, 22}), {.fill = {violet}, .edge = {3, white}});
}

void sofa(Canvas& canvas) {
  canvas.draw(box({10, 12, 44, 34}, 10), {.fill = {lavender, violet}, .edge = line, .gloss = 3});
  canvas.draw(box({8, 34, 48, 16}, 5), {.fill = {lilac, lavender}, .edge = line});
  for (const double x : {2.0, 48.0}) canvas.draw(box({x, 26, 14, 28}, 7), {.fill = {lavender, violet}, .edge = line});
}

/// An emoji with the outline that everything here has.
Picture emoji(const std::string& file, int size, const std::string& emoji) {
  return {file, size, size, [=](Canvas& canvas) {
            canvas.icon(emoji, {size / 2.0, size / 2.0}, size - 4.0, {.edge = {1.2, plum}});
          }};
}

const Pictures signs("UI_Resources/Image_UI_popup",
                     {icons::picture("npc_perm.png", 28, curlers), icons::picture("npc_sampoo.png", 28, shampoo),
                      icons::picture("npc_npc.png", 28, clerk), icons::picture("npc_sofa.png", 25, sofa),
                      emoji("npc_cut.png", 28, "✂️"), emoji("npc_nail.png", 28, "💅"),
                      emoji("npc_makeup.png", 28, "💄"), emoji("npc_massage.png", 36, "💆‍♀️"),
                      emoji("npc_tanning.png", 36, "🌞"), emoji("npc_spa.png", 36, "🛁"),
                      emoji("npc_foot.png", 36, "🦶"), emoji("npc_henna-hd.png", 36, "🌺")});

}  // namespace
