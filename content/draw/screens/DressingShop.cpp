#include "content/draw/dolls/Thumbnails.h"
#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Interior.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr Color velvet{0xb02a68};

/// A fitting room: a mirror between curtains, with a small stage in front of it.
void fittingRoom(Canvas& canvas, Box room) {
  const Shape wall = box(room, 26);
  canvas.draw(wall,
              {.fill = {Color{0xffd9ec}, Color{0xffb6d6}}, .edge = {4, white}, .shadow = {.blur = 6, .drop = 3}});
  const double middle = room.x + room.width / 2, floor = room.y + room.height - 40;
  canvas.inside(wall, [&] {
    for (int i = 0; i < 12; ++i)
      if (i % 2)
        canvas.draw(box({room.x + i * room.width / 12, room.y, room.width / 12, room.height}),
                    {.fill = {white.faded(0.28)}});
    canvas.draw(box({room.x, floor - 26, room.width, 90}), {.fill = {Color{0xe9a06c}, Color{0xb96a4c}}});
    canvas.draw(box({room.x, floor - 30, room.width, 6}), {.fill = {cream, gold}});
    const Shape glass =
        joined({circle({middle, room.y + 128}, 92), box({middle - 92, room.y + 128, 184, floor - room.y - 150})});
    canvas.draw(glass, {.fill = {white, ice, Color{0xcfe6ff}}, .edge = {9, gold}, .shadow = {.blur = 8, .drop = 2}});
    canvas.inside(glass, [&] {
      for (const double x : {-70.0, -36.0})
        canvas.draw(polygon({{middle + x, room.y},
                             {middle + x + 20, room.y},
                             {middle + x - 90, floor},
                             {middle + x - 110, floor}}),
                    {.fill = {white.faded(0.6)}});
    });
    for (int i = 0; i <= 8; ++i) {
      const double along = (i / 8.0 - 0.5) * 2, x = middle + along * 108,
                   y = room.y + 128 - 108 * (1 - along * along);
      canvas.draw(circle({x, y}, 6), {.fill = {white, butter}, .edge = {1.5, amber}, .shadow = {7, butter}});
    }
    canvas.placed({middle, floor}, 1, [&] {
      canvas.draw(tilted(circle({0, 8}, 96), {0, 0}, {1, 0}, {0, 0.25}), {.fill = {cerise, velvet}});
      canvas.draw(tilted(circle({0, 0}, 96), {0, 0}, {1, 0}, {0, 0.25}), {.fill = {white, pink}, .edge = {3, rose}});
    });
    for (const double side : {-1.0, 1.0})
      for (int i = 0; i < 3; ++i) {
        const double x = middle + side * (room.width / 2 - 13 * i);
        canvas.draw(box({side > 0 ? x - 14 : x, room.y - 10, 14, room.height - 24 - 16 * i}, 7),
                    {.fill = {rose, velvet, rose}, .across = true});
      }
  });
}

/// The background of the cards: a wardrobe with empty hangers.
void wardrobe(Canvas& canvas, Box closet) {
  interior::draw(canvas, closet, {{Color{0x6d2358}, Color{0x9a3c74}, Color{0xc9627a}}, {}, 0});
  decor::rail(canvas, {closet.x + 16, closet.y + 20}, closet.width - 36, 5);
}

constexpr Box room{652, 128, 296, 372};

void page(Canvas& canvas) {
  pages::page(canvas, blush, cream);
  canvas.draw(box({0, 125, 642, 92}), {.fill = {Color{0xffd3e5}, Color{0xffaccd}}, .shadow = {.blur = 3, .drop = 2}});
  canvas.draw(box({0, 125, 642, 5}), {.fill = {rose}});
  wardrobe(canvas, {0, 217, 642, 423});
  canvas.draw(box({638, 125, 8, 520}), {.fill = {butter, gold, amber}, .across = true});
  canvas.draw(box({0, 217, 642, 6}), {.fill = {butter, gold, amber}});
  fittingRoom(canvas, room);
}

void tabs(Canvas& canvas) {
  for (const double x : {0, 120}) pages::tab(canvas, {x, 0, 120, 53}, false);
}

void name(Canvas& canvas) { panels::strip(canvas, {0, 0, 296, 46}); }

void totals(Canvas& canvas) {
  panels::strip(canvas, {0, 0, 296, 44});
  canvas.placed({10, 8}, 28 / 64.0, [&] { icons::coin(canvas); });
  canvas.placed({168, 8}, 28 / 64.0, [&] { icons::gem(canvas); });
}

/// A hint about the clothes that the clerk already has: a picture, and room for text beside it.
void ownHint(Canvas& canvas) {
  canvas.draw(box({4, 4, 288, 96}, 20),
              {.fill = {white, blush}, .edge = {2.5, pink}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(circle({54, 52}, 36), {.fill = {butter.faded(0.7), pink.faded(0.5)}});
  dolls::showGarment(canvas, "top_299", {22, 20, 64, 64});
}

Picture arrow(const std::string& file, double degrees) {
  return {file, 48, 48, [=](Canvas& canvas) {
            panels::knob(canvas, {24, 22}, 19, panels::golden);
            canvas.draw(turned(polygon({{18, 12}, {32, 22}, {18, 32}}), {24, 22}, degrees), {.fill = {brown}});
          }};
}

constexpr int kindWidth = 84, kindHeight = 76;

Picture kind(int number, const std::string& name, const std::string& garment) {
  return {"kind" + std::to_string(number) + ".png", kindWidth, kindHeight, [=](Canvas& canvas) {
            const Shape plate = box({3, 3, kindWidth - 6, kindHeight - 7}, 14);
            canvas.draw(plate, {.fill = {white, cream}, .edge = {2, pink}, .shadow = {.blur = 3, .drop = 1}});
            dolls::showGarment(canvas, garment, {kindWidth / 2.0 - 24, 4, 48, 48});
            canvas.inside(plate, [&] { canvas.draw(box({0, 53, kindWidth, 30}), {.fill = {violet, plum}}); });
            panels::caption(canvas, name, 15, {kindWidth / 2.0, 62.5}, white);
          }};
}

void chosenKind(Canvas& canvas) {
  canvas.draw(box({6, 6, kindWidth + 4, kindHeight + 2}, 18),
              {.fill = {butter, gold}, .edge = {3, amber}, .shadow = {6, gold.faded(0.9)}});
}

constexpr double width = 154, height = 202;

/// The card of a garment. The price is in the dark band at the bottom.
void card(Canvas& canvas) {
  const Shape shape = box({4, 3, width - 8, height - 9}, 18);
  canvas.draw(
      shape,
      {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 5, .color = plum.faded(0.7), .drop = 2}});
  canvas.inside(shape, [&] {
    canvas.draw(circle({width / 2, 92}, 68), {.fill = {butter.faded(0.4), pink.faded(0.3)}});
    canvas.draw(box({0, height - 45, width, 45}), {.fill = {Color{0x8a3578}, Color{0x57205c}}});
    canvas.draw(box({0, height - 47, width, 3}), {.fill = {butter, gold}});
  });
}

void chosenCard(Canvas& canvas) { canvas.draw(box({5, 5, width - 10, height - 12}, 18), {.edge = {5, gold}}); }

/// The background of the popularity that a garment adds to the shop.
void popularity(Canvas& canvas) {
  canvas.draw(box({2, 2, 64, 26}, 13), {.fill = {white.faded(0.95)}, .edge = {1.5, pink}});
}

/// The tick on a garment that the clerk is wearing.
void worn(Canvas& canvas) {
  canvas.draw(circle({22, 21}, 15),
              {.fill = {mint, teal}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
  canvas.draw(path("M 15 21 L 20.5 26.5 L 30 15.5"), {.edge = {2, white}});
}

/// Covers a garment that the player can't buy yet, but lets it shine through. The game writes the required level
/// beside the padlock.
void lock(Canvas& canvas) {
  canvas.inside(box({4, 3, width - 8, height - 9}, 18), [&] {
    canvas.draw(box({0, 0, width, height - 47}), {.fill = {white.faded(0.55), cream.faded(0.7)}});
  });
  canvas.placed({9, height - 43}, 0.95, [&] {
    canvas.draw(path("M 10 18 L 10 12 C 10 3 24 3 24 12 L 24 18"), {.edge = {2.4, lilac}});
    canvas.draw(heart({17, 23}, 12), {.fill = {butter, gold}, .edge = {1.5, plum}, .gloss = 2});
  });
}

const Pictures shop("UI_Resources/Image_DressShop", {{"page.png", 960, 640, page},
                                                     {"tabs.png", 240, 53, tabs},
                                                     {"name.png", 296, 46, name},
                                                     {"totals.png", 296, 44, totals},
                                                     {"own_hint.png", 296, 106, ownHint},
                                                     arrow("left.png", 180),
                                                     arrow("right.png", 0),
                                                     kind(0, "얼굴", "face_16"),
                                                     kind(1, "헤어", "hair_62"),
                                                     kind(2, "상의", "top_20"),
                                                     kind(3, "하의", "bottom_215"),
                                                     kind(4, "원피스", "top_299"),
                                                     kind(5, "신발", "shoes_287"),
                                                     kind(6, "모자", "hat_28"),
                                                     {"kind_chosen.png", kindWidth + 16, kindHeight + 14, chosenKind},
                                                     {"card.png", int(width), int(height), card},
                                                     {"card_chosen.png", int(width), int(height), chosenCard},
                                                     {"popularity.png", 68, 30, popularity},
                                                     {"worn.png", 44, 44, worn},
                                                     {"lock.png", int(width), int(height), lock},
                                                     panels::keyPicture("back.png", 142, 60, panels::pale),
                                                     panels::keyPicture("buy_all.png", 142, 60, panels::golden),
                                                     panels::keyPicture("save.png", 296, 60, panels::golden),
                                                     panels::keyPicture("buy.png", 104, 44, panels::rosy)});

// The choice of the player's character

constexpr int doorWidth = 330, doorHeight = 470;

/// The background of one of the two characters. The game shows a waving doll in front of it.
Picture door(const std::string& file, const std::string& word, Color light, Color dark, const char* sign) {
  return {file, doorWidth, doorHeight, [=](Canvas& canvas) {
            const Shape frame = box({6, 5, doorWidth - 12, doorHeight - 14}, 34);
            canvas.draw(frame, {.fill = {white, light},
                                .edge = {6, white},
                                .shadow = {.blur = 3, .color = plum.faded(0.6), .drop = 2}});
            canvas.inside(frame, [&] {
              decor::rays(canvas, {doorWidth / 2.0, 210});
              canvas.draw(circle({doorWidth / 2.0, 205}, 140), {.fill = {white, light.faded(0.6)}});
              canvas.placed({doorWidth / 2.0, 348}, 1, [&] {
                canvas.draw(tilted(circle({0, 0}, 116), {0, 0}, {1, 0}, {0, 0.24}),
                            {.fill = {white, light}, .edge = {3, dark}});
              });
              canvas.draw(box({0, doorHeight - 84, doorWidth, 90}), {.fill = {light, dark}});
            });
            decor::stickers(canvas, {{sign, {46, 54}, 44, -12}, {"✨", {doorWidth - 50.0, 60}, 36, 8}});
            panels::title(canvas, word, 36, {doorWidth / 2.0, doorHeight - 48});
          }};
}

const interior::Look welcoming{
    {Color{0xb58ae6}, Color{0xe3a9e4}, Color{0xffcbe2}}, {{6001, 66, 130}, {6007, 892, 140}}, 0};

void salon(Canvas& canvas) {
  pages::page(canvas, lilac, blush);
  interior::draw(canvas, {0, 67, 960, 573}, welcoming);
  decor::sparkles(
      canvas,
      {{{60, 140}, 16}, {{900, 170}, 20}, {{480, 150}, 14}, {{480, 560}, 18}, {{40, 500}, 12}, {{925, 520}, 14}});
}

const Pictures choice("UI_Resources/Image_NewCharacter",
                      {{"page.png", 960, 640, salon},
                       door("woman.png", "여자 캐릭터", pink, rose, "🎀"),
                       door("man.png", "남자 캐릭터", sky, blue, "🧢"),
                       panels::titlePicture("title_name.png", 320, 36, "캐릭터 이름"),
                       panels::titlePicture("title_done.png", 320, 36, "캐릭터 만들기"),
                       panels::titlePicture("title_buy.png", 320, 36, "의상 구매")});

}  // namespace
