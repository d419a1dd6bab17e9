#include <cmath>
#include <numbers>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/MysteryBoxes.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using namespace shapes;
using mysteryBox::Kind;

constexpr Color night{0x3a1658}, dusk{0x7a3a9e}, velvet{0x8f2a72}, wine{0x5c1a50};

// The stage of a travelling magician

void curtain(Canvas& canvas) {
  pages::page(canvas, dusk, night);
  canvas.inside(box({0, 67, 960, 573}), [&] {
    constexpr int folds = 16;
    for (int i = 0; i < folds; ++i)
      canvas.draw(box({i * 60.0, 67, 60, 573}),
                  {.fill = {Color{0x5b2380}, Color{0x8240a8}, Color{0x5b2380}}, .across = true});
    canvas.draw(box({0, 67, 960, 573}), {.fill = {night.faded(0.1), night.faded(0.55)}});
    for (int row = 0; row < 5; ++row)
      for (int column = 0; column < 9; ++column)
        canvas.draw(star({column * 120.0 + row % 2 * 60 + 10, 130 + row * 105.0}, 7 + (row + column) % 3 * 3),
                    {.fill = {butter.faded(0.28)}});
  });
}

void valance(Canvas& canvas) {
  constexpr double width = 80;
  for (int i = 0; i < 12; ++i)
    canvas.draw(box({i * width, 40, width, 62}, 34),
                {.fill = {rose, velvet}, .edge = {3, gold}, .shadow = {6, night.faded(0.7), 4}});
  canvas.draw(box({0, 0, 960, 66}), {.fill = {Color{0x5a2670}, Color{0x3b164c}}});
  canvas.draw(box({0, 63, 960, 4}), {.fill = {pink, rose, violet}, .across = true});
}

void spot(Canvas& canvas, double x, double width) {
  canvas.draw(polygon({{x - 20, 67}, {x + 20, 67}, {x + width, 640}, {x - width, 640}}),
              {.fill = {white.faded(0.34), butter.faded(0.1)}});
}

void boards(Canvas& canvas, double top) {
  canvas.draw(box({0, top, 960, 640 - top}), {.fill = {Color{0xc2706a}, Color{0x7c3557}}});
  for (int i = 0; i < 13; ++i) {
    const double x = i * 80;
    canvas.draw(polygon({{x, top}, {x + 2, top}, {480 + (x - 480) * 1.3, 640}, {478 + (x - 480) * 1.3, 640}}),
                {.fill = {wine.faded(0.35)}});
  }
  canvas.draw(box({0, top - 5, 960, 8}), {.fill = {butter, gold, amber}, .shadow = {.blur = 4, .drop = 2}});
}

void entrance(Canvas& canvas) {
  curtain(canvas);
  spot(canvas, 320, 360);
  spot(canvas, 800, 190);
  boards(canvas, 560);
  valance(canvas);
  decor::goldLetters(canvas, "두근두근 미스테리 박스", 42, {320, 142});
  decor::sparkles(canvas, {{{62, 132}, 15}, {{580, 150}, 15}, {{34, 168}, 8}, {{606, 118}, 8}});
}

void shelf(Canvas& canvas) {
  curtain(canvas);
  spot(canvas, 860, 160);
  boards(canvas, 596);
}

/// The screen about a single box. The box is on the table at the left, and what it may contain is beside it.
void table(Canvas& canvas) {
  curtain(canvas);
  spot(canvas, 204, 230);
  boards(canvas, 456);
  canvas.draw(tilted(circle({0, 0}, 100), {204, 468}, {1.62, 0}, {0, 0.26}),
              {.fill = {butter, gold, amber}, .edge = {3, white}, .shadow = {.blur = 8, .drop = 5}});
  canvas.draw(tilted(circle({0, 0}, 100), {204, 463}, {1.46, 0}, {0, 0.2}), {.fill = {rose, velvet}});
  canvas.draw(box({404, 128, 580, 520}, 22), {.fill = {blush, cream}, .edge = {4, gold}, .shadow = {8, night}});
}

/// The sign below the head of the screen. It has room for a hint and for the button that leads back.
void sign(Canvas& canvas, double width) {
  canvas.draw(box({4, 4, width - 8, 40}, 20),
              {.fill = {Color{0x6a2450}, Color{0x4b1a3e}}, .edge = {2.5, gold}, .shadow = {.blur = 4, .drop = 2}});
}

struct Tone {
  Color light, dark;
};
constexpr Tone tones[] = {
    {Color{0x5a7fe0}, Color{0x3a4fae}}, {Color{0x2fa08e}, Color{0x1d6b6b}}, {Color{0xd8478a}, Color{0x9c2766}}};

void door(Canvas& canvas, Kind kind) {
  const Tone& tone = tones[kind];
  pages::card(canvas, {200, 350, 48, tone.light, tone.dark});
  canvas.placed({2, 78}, 0.98, [&] { mysteryBox::draw(canvas, kind, {9, 5, 0.45}); });
  decor::sparkles(canvas, {{{38, 92}, 9}, {{164, 110}, 12}, {{152, 74}, 7}});
}

void offer(Canvas& canvas, Kind kind) {
  const Tone& tone = tones[kind];
  pages::card(canvas, {212, 456, 80, tone.light, tone.dark});
}

/// The background of a price. The game writes the number to the right of the icon.
Picture priceIn(const std::string& file, void (*icon)(Canvas&)) {
  return {file, 88, 36, [=](Canvas& canvas) {
            canvas.draw(box({0, 0, 88, 36}, 18), {.fill = {night.faded(0.55)}});
            canvas.placed({4, 2}, 0.5, [&] { icon(canvas); });
          }};
}

void plate(Canvas& canvas, Kind kind) {
  const Tone& tone = tones[kind];
  canvas.draw(polygon({{4, 14}, {60, 14}, {60, 50}, {4, 50}, {18, 32}}), {.fill = {tone.dark}, .edge = {2, gold}});
  canvas.draw(polygon({{336, 14}, {280, 14}, {280, 50}, {336, 50}, {322, 32}}),
              {.fill = {tone.dark}, .edge = {2, gold}});
  canvas.draw(box({34, 5, 272, 42}, 10),
              {.fill = {tone.light, tone.dark}, .edge = {2.5, gold}, .shadow = {.blur = 3, .drop = 2}, .gloss = 3});
}

// What a box may hold

void prize(Canvas& canvas, Kind kind) {
  const Tone& tone = tones[kind];
  const Shape shape = box({5, 5, 170, 226}, 18);
  canvas.draw(
      shape,
      {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 5, .color = plum.faded(0.6), .drop = 2}});
  canvas.inside(shape, [&] {
    canvas.draw(circle({90, 134}, 78), {.fill = {white, butter.faded(0.5)}});
    canvas.draw(box({0, 0, 180, 46}), {.fill = {tone.light, tone.dark}});
    canvas.draw(box({0, 45, 180, 3}), {.fill = {butter, gold}});
  });
}

/// The frame of a special prize, with a ribbon that says how rare it is.
void halo(Canvas& canvas, const std::string& word, const std::vector<Color>& light, Color ink) {
  canvas.draw(box({5, 5, 170, 226}, 18), {.edge = {5, light.back()}});
  canvas.draw(box({6, 6, 168, 224}, 17), {.edge = {2, light.front()}});
  canvas.draw(box({34, 204, 112, 28}, 14),
              {.fill = light, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
  panels::caption(canvas, word, 17, {90, 218}, ink);
  decor::sparkles(canvas, {{{20, 60}, 9}, {{160, 76}, 11}, {{24, 190}, 10}, {{158, 178}, 8}});
}
void rare(Canvas& canvas) { halo(canvas, "RARE", {ice, sky, blue}, Color{0x23449c}); }
void unique(Canvas& canvas) { halo(canvas, "UNIQUE", {butter, gold, amber}, Color{0x7a2a10}); }

void info(Canvas& canvas) {
  canvas.draw(circle({19, 19}, 14),
              {.fill = {lavender, violet}, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}});
  panels::caption(canvas, "i", 21, {19, 19}, white);
}

void bubble(Canvas& canvas) {
  const Shape shape = joined({box({6, 22, 148, 82}, 18), polygon({{106, 28}, {134, 8}, {132, 28}})});
  canvas.draw(shape, {.edge = {6, gold}, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(shape, {.fill = {white, cream}});
}

void speech(Canvas& canvas) {
  const Shape shape = joined({box({6, 6, 300, 116}, 26), polygon({{206, 112}, {246, 112}, {232, 146}})});
  canvas.draw(shape, {.edge = {7, gold}, .shadow = {.blur = 6, .drop = 3}});
  canvas.draw(shape, {.fill = {white, cream}});
}

// Marks and icons

void fresh(Canvas& canvas) {
  canvas.draw(joined({star({38, 38}, 35), turned(star({38, 38}, 35), {38, 38}, 36)}),
              {.fill = {mint, teal}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}});
  canvas.draw(circle({38, 38}, 25), {.fill = {mint, teal}});
  panels::caption(canvas, "NEW", 19, {38, 38}, white);
}

void key(Canvas& canvas) { canvas.icon("🔑", {32, 32}, 52, {.degrees = -10, .edge = {2.5}}); }
void gift(Canvas& canvas) { canvas.icon("🎁", {32, 32}, 52, {.edge = {2.5}}); }

/// Rays of light behind a box that opens.
void shine(Canvas& canvas) {
  constexpr Point middle{240, 240};
  for (int i = 0; i < 12; ++i) {
    const double angle = i * std::numbers::pi / 6, x = std::cos(angle), y = std::sin(angle);
    canvas.tilted(middle, {x, y}, {-y, x}, [&] {
      canvas.draw(polygon({{0, 0}, {-38, -236}, {38, -236}}),
                  {.fill = {butter.faded(0), butter.faded(0.5), white.faded(0.8)}});
    });
  }
  canvas.draw(circle(middle, 70), {.fill = {white.faded(0.9), butter.faded(0.9)}, .shadow = {40, butter}});
}

/// The stage on which a box stands open and its content comes out.
void triumph(Canvas& canvas) {
  constexpr double width = 760, height = 592, floor = 410;
  constexpr Point rim{380, 320};
  const Shape wall = box({6, 6, width - 12, height - 16}, 34);
  canvas.draw(wall, {.fill = {Color{0x7d3fc4}, orchid, pink},
                     .edge = {5, white},
                     .shadow = {.blur = 9, .color = plum.faded(0.7), .drop = 4}});
  canvas.inside(wall, [&] {
    for (int i = 0; i < 2; ++i) decor::rays(canvas, rim);
    canvas.draw(circle(rim, 60), {.shadow = {120, butter}});
    canvas.draw(box({0, floor, width, height - floor}), {.fill = {Color{0x8c46b8}, Color{0x5a2670}}});
    canvas.draw(box({0, floor - 2, width, 4}), {.fill = {butter, gold}});
    canvas.draw(tilted(circle({0, 0}, 100), {rim.x, 440}, {2.5, 0}, {0, 0.24}),
                {.fill = {butter, gold, amber}, .edge = {3, white}, .shadow = {.blur = 8, .drop = 5}});
    canvas.draw(tilted(circle({0, 0}, 100), {rim.x, 435}, {2.36, 0}, {0, 0.19}), {.fill = {rose, velvet}});
  });
  decor::sparkles(canvas, {{{96, 150}, 20}, {{660, 140}, 24}, {{170, 262}, 14}, {{606, 246}, 13}, {{60, 330}, 12}});
  decor::stickers(
      canvas,
      {{"🎉", {64, 66}, 74, -12}, {"🎊", {694, 66}, 70, 12}, {"🎈", {92, 244}, 92, -8}, {"🎈", {670, 250}, 92, 8}});
}

// The keeper of the shop, who is a lion, and his helpers

constexpr Color mane{0xe07a34}, darkMane{0xa84a2a}, fur{0xffe2a8}, darkFur{0xffc470}, coat{0x7c3fc0},
    darkCoat{0x4a1f86};
constexpr Edge line{2.5, umber};

void coatOf(Canvas& canvas) {
  canvas.draw(path("M 120 204 C 168 204 196 222 204 262 L 212 340 L 28 340 L 36 262 C 44 222 72 204 120 204 Z"),
              {.fill = {coat, darkCoat}, .edge = line});
  canvas.draw(polygon({{86, 206}, {154, 206}, {120, 300}}), {.fill = {white, lilac}, .edge = {1.5, umber}});
  canvas.draw(path("M 84 204 L 60 226 L 84 250 L 116 312 Z"), {.fill = {rose, cerise}, .edge = line});
  canvas.draw(path("M 156 204 L 180 226 L 156 250 L 124 312 Z"), {.fill = {rose, cerise}, .edge = line});
  for (const double side : {-1.0, 1.0})
    canvas.draw(polygon({{120, 222}, {120 + side * 28, 208}, {120 + side * 28, 238}}),
                {.fill = {butter, gold}, .edge = {2, umber}});
  canvas.draw(circle({120, 222}, 7), {.fill = {cream, amber}, .edge = {2, umber}});
  for (const double y : {318, 338}) canvas.draw(circle({120, y}, 4), {.fill = {gold}, .edge = {1, umber}});
}

void maneOf(Canvas& canvas) {
  std::vector<Shape> locks;
  for (int i = 0; i < 14; ++i) locks.push_back(turned(circle({120, 40}, 27), {120, 122}, i * 360.0 / 14));
  canvas.draw(joined(locks), {.edge = {5, umber}});
  for (const Shape& lock : locks) canvas.draw(lock, {.fill = {mane, darkMane}});
  canvas.draw(circle({120, 122}, 88), {.fill = {mane, darkMane}});
}

void headOf(Canvas& canvas) {
  for (const double x : {60, 180}) {
    canvas.draw(circle({x, 66}, 19), {.fill = {fur, darkFur}, .edge = line});
    canvas.draw(circle({x, 68}, 10), {.fill = {salmon}});
  }
  canvas.draw(path("M 54 108 C 52 160 84 190 120 192 C 156 190 188 160 186 108 C 184 44 56 44 54 108 Z"),
              {.fill = {fur, darkFur}, .edge = line});
  for (const double x : {74, 166}) canvas.draw(circle({x, 141}, 12), {.fill = {coral.faded(0.28)}});
  for (const double x : {104, 136}) canvas.draw(circle({x, 153}, 21), {.fill = {white, cream}});
  canvas.draw(path("M 108 131 C 114 127 126 127 132 131 C 132 138 124 143 120 144 C 116 143 108 138 108 131 Z"),
              {.fill = {salmon, chestnut}, .edge = {1.5, umber}});
  for (const double side : {-1.0, 1.0})
    for (const double y : {146, 155})
      canvas.draw(polygon({{120 + side * 34, y}, {120 + side * 66, y + (y - 150) * 0.8}, {120 + side * 34, y + 1.6}}),
                  {.fill = {umber.faded(0.7)}});
  canvas.draw(circle({148, 112}, 23), {.edge = {3.4, gold}});
  canvas.draw(path("M 170 118 C 186 150 182 190 168 214"), {.edge = {1.2, gold}});
}

void hatOf(Canvas& canvas) {
  canvas.tilted({122, 44}, {0.99, -0.1}, {0.1, 0.99}, [&] {
    canvas.draw(path("M -40 0 L -44 -34 C -30 -41 30 -41 44 -34 L 40 0 Z"),
                {.fill = {coat, darkCoat}, .edge = line, .gloss = 3});
    canvas.draw(box({-42, -16, 84, 15}), {.fill = {butter, gold}, .edge = {1.5, umber}});
    canvas.draw(tilted(circle({0, 0}, 50), {0, 2}, {1.42, 0}, {0, 0.22}), {.fill = {coat, darkCoat}, .edge = line});
    canvas.draw(star({22, -24}, 8), {.fill = {butter, gold}, .edge = {1.2, umber}});
  });
}

void lionAlone(Canvas& canvas) {
  coatOf(canvas);
  maneOf(canvas);
  headOf(canvas);
  hatOf(canvas);
}

void lion(Canvas& canvas) {
  lionAlone(canvas);
  canvas.icon("🎁", {200, 292}, 62, {.degrees = 10, .edge = {3}, .shadow = {.blur = 4, .drop = 2}});
  canvas.icon("🔑", {42, 290}, 50, {.degrees = -20, .edge = {3}, .shadow = {.blur = 4, .drop = 2}});
}

/// The lion when he gives the player a key.
void smilingLion(Canvas& canvas) {
  canvas.placed({0, 0}, 0.83, [&] {
    lionAlone(canvas);
    people::eyes(canvas, {120, 112}, 1);
    people::smile(canvas, {120, 154});
  });
}

Picture helper(const std::string& file, const people::Look& look, Kind kind) {
  return {file, 240, 330, [=](Canvas& canvas) {
            people::smiling(canvas, look);
            canvas.placed({38, 150}, 0.82, [&] { mysteryBox::draw(canvas, kind); });
            for (const double side : {-1.0, 1.0}) people::holdingArm(canvas, side);
          }};
}

Picture signPicture(const std::string& file, int width) {
  return {file, width, 50, [=](Canvas& canvas) { sign(canvas, width); }};
}

using Drawing = void (*)(Canvas&, Kind);
std::vector<Picture> ofEachKind(const std::string& name, int width, int height, Drawing draw) {
  std::vector<Picture> pictures;
  for (const Kind kind : {mysteryBox::licences, mysteryBox::furniture, mysteryBox::clothes})
    pictures.push_back(
        {name + std::to_string(kind + 1) + ".png", width, height, [=](Canvas& canvas) { draw(canvas, kind); }});
  return pictures;
}

constexpr char folder[] = "UI_Resources/Image_UI_Mysterybox";
const Pictures scenes(folder, {{"entrance.png", 960, 640, entrance},
                               {"shelf.png", 960, 640, shelf},
                               {"table.png", 960, 640, table},
                               {"speech.png", 312, 152, speech},
                               {"mystery_popup_lion-hd.png", 200, 236, smilingLion},
                               signPicture("sign.png", 690),
                               {"keys.png", 176, 44,
                                [](Canvas& canvas) {
                                  panels::strip(canvas, {0, 0, 176, 44});
                                }},
                               {"mysterybox_light-hd.png", 480, 480, shine},
                               {"triumph.png", 760, 592, triumph}});
const Pictures doors(folder, ofEachKind("door", 200, 350, door));
const Pictures cards(folder, ofEachKind("card", 212, 456, offer));
const Pictures plates(folder, ofEachKind("plate", 340, 56, plate));
const Pictures prizes(folder, ofEachKind("prize", 180, 240, prize));
const Pictures marks(folder, {{"rare.png", 180, 240, rare},
                              {"unique.png", 180, 240, unique},
                              {"info.png", 38, 38, info},
                              {"bonus.png", 160, 110, bubble},
                              {"mysterybox_mark_new-hd.png", 76, 76, fresh}});
const Pictures keys(folder, {priceIn("price_key.png", key),
                             priceIn("price_cash.png", icons::gem),
                             panels::keyPicture("open_key.png", 198, 78, panels::golden),
                             panels::keyPicture("open_cash.png", 198, 78, panels::rosy),
                             panels::keyPicture("open_gold.png", 242, 58, panels::minty),
                             panels::keyPicture("back.png", 150, 54, panels::golden),
                             icons::picture("mysterybox_icon_key_s-hd.png", 44, key),
                             icons::picture("mysterybox_icon_cash-hd.png", 44, icons::gem),
                             icons::picture("mysterybox_icon_gold-hd.png", 40, icons::coin),
                             icons::picture("mysterybox_gift-hd.png", 72, gift),
                             {"mysterybox_shopdecoicon-hd.png", 36, 36, [](Canvas& canvas) {
                                canvas.icon("🌸", {18, 18}, 30, {.edge = {1}});
                              }}});
const Pictures besides("UI_Resources", {icons::picture("small_material-hd.png", 64, icons::lotion)});
const Pictures keeper("UI_Resources/Image_UI_Quest_Ep",
                      people::portrait("ep_charc4", {}, [](Canvas& canvas, const people::Look&) { lion(canvas); }));
const Pictures helpers("UI_Resources/Image_UI_Quest_Ep",
                       {helper("h_ep_charc1-hd.png", {}, mysteryBox::licences),
                        helper("h_ep_charc5-hd.png", people::black, mysteryBox::furniture),
                        helper("h_ep_charc7-hd.png", people::blonde, mysteryBox::clothes)});

}  // namespace
