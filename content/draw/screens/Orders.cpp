#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

/// Beauty products, the store room that they are ordered from, and the courier who brings them.
namespace {

using namespace palette;
using namespace shapes;

constexpr Color glass{0xf6f0ff};

// Products stand on the lower edge of 128 x 128.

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

void label(Canvas& canvas, const Brand& brand, Point centre, double size) {
  canvas.draw(circle(centre, size * 0.72), {.fill = {white, cream}, .edge = {1.6, brand.dark}});
  canvas.icon(brand.emblem, centre, size);
}

void pump(Canvas& canvas, const Brand& brand) {
  part(canvas, box({59, 20, 10, 20}), {glass, lilac});
  part(canvas, path("M 40 14 L 72 12 L 74 24 L 48 24 L 46 30 L 38 28 Z"), {white, lilac});
  part(canvas, box({46, 34, 36, 12}, 4), {white, lilac});
  part(canvas, box({34, 44, 60, 74}, 16), {brand.light, brand.dark});
  label(canvas, brand, {64, 82}, 25);
}

void tube(Canvas& canvas, const Brand& brand) {
  part(canvas, box({46, 100, 36, 18}, 5), {white, lilac});
  part(canvas, polygon({{30, 14}, {98, 14}, {84, 102}, {44, 102}}), {brand.light, brand.dark});
  part(canvas, box({26, 8, 76, 12}, 4), {white, brand.light});
  label(canvas, brand, {64, 60}, 26);
}

void jar(Canvas& canvas, const Brand& brand) {
  part(canvas, box({22, 58, 84, 58}, 16), {brand.light, brand.dark});
  part(canvas, box({18, 34, 92, 28}, 9), {white, butter, gold});
  label(canvas, brand, {64, 88}, 22);
}

void dropper(Canvas& canvas, const Brand& brand) {
  part(canvas, box({55, 6, 18, 28}, 9), {brand.light, brand.dark});
  part(canvas, box({47, 32, 34, 16}, 4), {butter, gold});
  part(canvas, box({36, 46, 56, 72}, 14), {glass, brand.light});
  canvas.draw(box({41, 74, 46, 39}, 9), {.fill = {brand.light, brand.dark}});
  label(canvas, brand, {64, 84}, 22);
}

void lipstick(Canvas& canvas, const Brand& brand) {
  part(canvas, path("M 50 60 L 50 30 C 52 14 70 8 78 12 L 78 60 Z"), {brand.light, brand.dark});
  part(canvas, box({45, 54, 38, 22}, 3), {butter, gold});
  part(canvas, box({38, 74, 52, 44}, 7), {violet, plum});
  label(canvas, brand, {64, 96}, 19);
}

void flask(Canvas& canvas, const Brand& brand) {
  part(canvas, box({50, 8, 28, 24}, 6), {butter, gold});
  part(canvas, box({56, 30, 16, 12}), {white, lilac});
  part(canvas, path("M 54 40 L 74 40 C 106 46 112 74 104 96 C 98 114 84 118 64 118 C 44 118 30 114 24 96 "
                    "C 16 74 22 46 54 40 Z"),
       {glass, brand.light, brand.dark});
  label(canvas, brand, {64, 84}, 25);
}

const Brand brands[] = {{"N'OREAL", pump, pink, rose, "🌹"},         {"Mivea", jar, sky, blue, "💧"},
                        {"RANCOME", flask, pink, orchid, "🌸"},      {"Dave", pump, glass, sky, "🕊️"},
                        {"SK-3", dropper, salmon, coral, "💎"},      {"SHISEIDU", lipstick, salmon, cerise, "🌺"},
                        {"CLALINS", tube, butter, amber, "🍑"},      {"OLEY", jar, lavender, violet, "🌙"},
                        {"AVOM", tube, orchid, violet, "🦋"},        {"MAYBELLIN", lipstick, rose, cerise, "💋"},
                        {"BIOTHERN", dropper, mint, teal, "🌿"},     {"Kiehll's", flask, mint, teal, "🍀"}};

std::vector<Picture> products() {
  std::vector<Picture> products;
  for (const Brand& brand : brands)
    products.push_back(
        {std::string(brand.name) + ".png", 128, 128, [&brand](Canvas& canvas) { brand.draw(canvas, brand); }});
  return products;
}

/// Two shelves; the cards stand on them.
void page(Canvas& canvas) {
  pages::page(canvas, Color{0xe9d9ff}, Color{0xffdbe9});
  for (const double y : {346.0, 622.0}) {
    canvas.draw(box({0, y, 960, 18}), {.fill = {butter, gold, amber}, .shadow = {.blur = 8, .drop = 6}, .gloss = 2});
    for (const double x : {60.0, 480.0, 900.0})
      canvas.draw(circle({x, y + 9}, 4), {.fill = {amber}, .edge = {1, plum}});
  }
}

void street(Canvas& canvas) {
  constexpr double width = 440, height = 104;
  const Shape frame = box({3, 3, width - 6, height - 6}, 18);
  canvas.draw(frame, {.fill = {ice}, .edge = {3, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.inside(frame, [&] {
    canvas.draw(box({0, 0, width, height}), {.fill = {sky, ice, blush}});
    for (const auto& [emoji, centre, size, degrees] :
         std::vector<decor::Sticker>{{"🏠", {60, 52}, 46}, {"🌳", {108, 54}, 44}, {"🏢", {158, 46}, 54},
                                     {"🌳", {214, 56}, 38}, {"🏡", {262, 52}, 48}, {"🌳", {312, 54}, 42}})
      canvas.icon(emoji, centre, size, {.degrees = degrees});
    canvas.draw(box({0, 74, width, 30}), {.fill = {Color{0xb9a6d8}, Color{0x9884be}}});
    for (int i = 0; i < 8; ++i) canvas.draw(box({10 + i * 60.0, 86, 30, 4}, 2), {.fill = {white.faded(0.8)}});
    canvas.icon("💈", {368, 56}, 34, {.edge = {2}});
    canvas.icon("🏪", {402, 48}, 60, {.edge = {2}, .shadow = {.blur = 3, .drop = 2}});
  });
}

void courier(Canvas& canvas) {
  // He rides to the right.
  canvas.tilted({100, 0}, {-1, 0}, {0, 1}, [&] {
    canvas.icon("📦", {72, 29}, 30, {.degrees = 6, .edge = {2}});
    canvas.icon("🛵", {48, 50}, 72, {.edge = {3}, .shadow = {.blur = 4, .drop = 2}});
  });
}

const Pictures shelf("UI_Resources", products());
const Pictures screen(
    "UI_Resources/Image_Order",
    {{"page.png", 960, 640, page},
     {"card.png", 240, 270,
      [](Canvas& canvas) { pages::card(canvas, {240, 270, 84, Color{0x7a52b8}, Color{0x4a2a80}}); }},
     icons::picture("materials.png", 36, icons::lotion),
     {"street.png", 440, 104, street},
     {"courier.png", 100, 100, courier},
     {"timer.png", 252, 44, [](Canvas& canvas) { panels::strip(canvas, {0, 0, 252, 44}); }},
     {"tray.png", 172, 172,
      [](Canvas& canvas) {
        canvas.draw(circle({86, 86}, 78), {.fill = {white, butter.faded(0.6)}, .edge = {3, gold}});
      }},
     panels::titlePicture("title.png", 320, 36, "미용 재료 주문")});

}  // namespace
