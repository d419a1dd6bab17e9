#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

/// Beauty products, the store room that they are ordered from, and the courier who brings them.
namespace {

using namespace palette;
using namespace shapes;

constexpr Color glass{0xf6f0ff};

// The products. Each stands on the lower edge of an area of 128 x 128 units.

struct Brand {
  const char* name;
  void (*draw)(Canvas&, const Brand&);
  Color light, dark;
  const char* emblem;
};

void part(Canvas& canvas, const Shape& shape, std::vector<Color> fill) {
  canvas.draw(shape, {.edge = {2.6, plum}, .shadow = {.blur = 3, .drop = 2}});
  canvas.draw(shape, {.fill = std::move(fill), .gloss = 3});
}

/// Draws a round part, which is bright on the left and dark on the right.
void round(Canvas& canvas, const Shape& shape, Box frame, std::vector<Color> fill) {
  const auto [x, y, width, height] = frame;
  const Color dark = fill.back().mixed(cerise, 0.3);
  part(canvas, shape, std::move(fill));
  canvas.inside(shape, [&] {
    canvas.draw(box({x + width * 0.64, y, width * 0.36, height}),
                {.fill = {dark.faded(0), dark.faded(0.75)}, .across = true});
    canvas.draw(box({x + width * 0.1, y + height * 0.16, width * 0.08, height * 0.62}, 4),
                {.fill = {white.faded(0.9), white.faded(0.4)}});
  });
}
void round(Canvas& canvas, Box frame, double radius, std::vector<Color> fill) {
  round(canvas, box(frame, radius), frame, std::move(fill));
}

/// A paper label that is just large enough for the emblem.
void label(Canvas& canvas, const Brand& brand, Point centre, double size) {
  const Box paper{centre.x - size * 0.74, centre.y - size * 0.66, size * 1.48, size * 1.32};
  canvas.draw(box(paper, 6), {.fill = {white, cream}, .edge = {1.8, gold}, .shadow = {.blur = 2, .drop = 1}});
  canvas.icon(brand.emblem, centre, size);
}

void pump(Canvas& canvas, const Brand& brand) {
  part(canvas, box({58, 20, 12, 20}), {glass, lilac});
  part(canvas, path("M 36 12 C 36 8 40 6 46 6 L 76 6 C 82 6 84 10 84 14 L 84 22 L 48 22 L 46 29 L 37 28 Z"),
       {white, butter, gold});
  round(canvas, {44, 33, 40, 13}, 4, {white, butter, gold});
  round(canvas, {28, 44, 72, 76}, 18, {brand.light, brand.dark});
  label(canvas, brand, {64, 84}, 30);
}

void tube(Canvas& canvas, const Brand& brand) {
  round(canvas, {43, 99, 42, 21}, 6, {white, butter, gold});
  round(canvas, polygon({{24, 14}, {104, 14}, {88, 101}, {40, 101}}), {28, 14, 72, 87}, {brand.light, brand.dark});
  part(canvas, box({20, 6, 88, 13}, 4), {white, brand.light});
  for (double x = 28; x < 104; x += 8) canvas.draw(box({x, 9, 2, 7}, 1), {.fill = {brand.dark.faded(0.5)}});
  label(canvas, brand, {64, 58}, 31);
}

void jar(Canvas& canvas, const Brand& brand) {
  round(canvas, {16, 56, 96, 64}, 20, {brand.light, brand.dark});
  round(canvas, {12, 28, 104, 32}, 10, {white, butter, gold});
  label(canvas, brand, {64, 90}, 28);
}

void dropper(Canvas& canvas, const Brand& brand) {
  round(canvas, {53, 4, 22, 30}, 11, {brand.light, brand.dark});
  round(canvas, {45, 31, 38, 17}, 4, {white, butter, gold});
  round(canvas, {31, 46, 66, 74}, 16, {glass, brand.light, brand.dark, brand.dark});
  label(canvas, brand, {64, 85}, 28);
}

void lipstick(Canvas& canvas, const Brand& brand) {
  round(canvas, path("M 47 60 L 47 28 C 49 12 70 2 81 8 L 81 60 Z"), {47, 14, 34, 46}, {brand.light, brand.dark});
  round(canvas, {42, 51, 44, 25}, 3, {white, butter, gold});
  round(canvas, {33, 74, 62, 46}, 8, {violet, plum});
  label(canvas, brand, {64, 97}, 23);
}

void flask(Canvas& canvas, const Brand& brand) {
  round(canvas, {48, 4, 32, 26}, 7, {white, butter, gold});
  part(canvas, box({55, 29, 18, 12}), {white, lilac});
  round(canvas,
        path("M 52 39 L 76 39 C 110 45 118 74 109 97 C 102 116 86 120 64 120 C 42 120 26 116 19 97 "
             "C 10 74 18 45 52 39 Z"),
        {17, 42, 94, 76}, {glass, brand.light, brand.dark});
  label(canvas, brand, {64, 84}, 31);
}

const Brand brands[] = {{"N'OREAL", pump, pink, rose, "🌹"},     {"Mivea", jar, sky, blue, "💧"},
                        {"RANCOME", flask, pink, orchid, "🌸"},  {"Dave", pump, glass, sky, "🕊️"},
                        {"SK-3", dropper, salmon, coral, "💎"},  {"SHISEIDU", lipstick, salmon, cerise, "🌺"},
                        {"CLALINS", tube, butter, amber, "🍑"},  {"OLEY", jar, lavender, violet, "🌙"},
                        {"AVOM", tube, orchid, violet, "🦋"}, {"MAYBELLIN", lipstick, rose, cerise, "💋"},
                        {"BIOTHERN", dropper, mint, teal, "🌿"}, {"Kiehll's", flask, mint, teal, "🍀"}};

std::vector<Picture> products() {
  std::vector<Picture> products;
  for (const Brand& brand : brands)
    products.push_back(
        {std::string(brand.name) + ".png", 128, 128, [&brand](Canvas& canvas) { brand.draw(canvas, brand); }});
  return products;
}

/// The background of the page: two shelves, on which the cards stand.
void page(Canvas& canvas) {
  pages::page(canvas, Color{0xe9d9ff}, Color{0xffdbe9});
  for (const double y : {346.0, 622.0})
    canvas.draw(box({0, y, 960, 18}), {.fill = {butter, gold, amber}, .shadow = {.blur = 8, .drop = 6}, .gloss = 2});
}

void street(Canvas& canvas) {
  constexpr double width = 440, height = 104;
  const Shape frame = box({3, 3, width - 6, height - 6}, 18);
  canvas.draw(frame, {.fill = {ice}, .edge = {3, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.inside(frame, [&] {
    canvas.draw(box({0, 0, width, height}), {.fill = {sky, ice, blush}});
    for (const auto& [emoji, centre, size, degrees] : std::vector<decor::Sticker>{{"🏠", {60, 52}, 46},
                                                                                  {"🌳", {108, 54}, 44},
                                                                                  {"🏢", {158, 46}, 54},
                                                                                  {"🌳", {214, 56}, 38},
                                                                                  {"🏡", {262, 52}, 48},
                                                                                  {"🌳", {312, 54}, 42}})
      canvas.icon(emoji, centre, size, {.degrees = degrees});
    canvas.draw(box({0, 74, width, 30}), {.fill = {Color{0xb9a6d8}, Color{0x9884be}}});
    for (int i = 0; i < 8; ++i) canvas.draw(box({10 + i * 60.0, 86, 30, 4}, 2), {.fill = {white.faded(0.8)}});
    canvas.icon("💈", {368, 56}, 34, {.edge = {2}});
    canvas.icon("🏪", {402, 48}, 60, {.edge = {2}, .shadow = {.blur = 3, .drop = 2}});
  });
}

void courier(Canvas& canvas) {
  // The emoji is mirrored, so that the courier rides to the right.
  canvas.tilted({100, 0}, {-1, 0}, {0, 1}, [&] {
    canvas.icon("📦", {72, 29}, 30, {.degrees = 6, .edge = {2}});
    canvas.icon("🛵", {48, 50}, 72, {.edge = {3}, .shadow = {.blur = 4, .drop = 2}});
  });
}

const Pictures shelf("UI_Resources", products());
const Pictures screen("UI_Resources/Image_Order",
                      {{"page.png", 960, 640, page},
                       {"card.png", 240, 270,
                        [](Canvas& canvas) {
                          pages::card(canvas, {240, 270, 84, Color{0x7a52b8}, Color{0x4a2a80}});
                        }},
                       icons::picture("materials.png", 36, icons::lotion),
                       {"street.png", 440, 104, street},
                       {"courier.png", 100, 100, courier},
                       {"timer.png", 252, 44,
                        [](Canvas& canvas) {
                          panels::strip(canvas, {0, 0, 252, 44});
                        }},
                       {"tray.png", 172, 172,
                        [](Canvas& canvas) {
                          canvas.draw(circle({86, 86}, 78), {.fill = {white, butter.faded(0.6)}, .edge = {3, gold}});
                        }},
                       panels::titlePicture("title.png", 320, 36, "미용 재료 주문")});

}  // namespace
