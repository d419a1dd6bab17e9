#include <array>
#include <cmath>
#include <numbers>
#include <utility>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Panels.h"

// Rubbish, what it is swept up with, and the award for a clean shop.

namespace {

using namespace palette;
using namespace shapes;

constexpr Color ink{0x6a3a5c};

// Rubbish must be visible on any floor, so it has a dark outline and a light glow around that.

Style rubbish(std::vector<Color> fill) {
  return {.fill = std::move(fill), .edge = {3, ink}, .shadow = {.blur = 7, .color = white}};
}

void line(Canvas& canvas, const std::string& commands, double width, Color color) {
  canvas.draw(path(commands), {.edge = {width, color}});
}

void hair(Canvas& canvas) {
  constexpr const char* curls[] = {
      "M 10 48 C 14 20 50 12 66 28 C 80 44 58 64 42 56 C 30 48 40 34 52 40",
      "M 14 60 C 20 36 48 30 60 44 C 68 54 54 64 46 60",
      "M 24 64 C 46 70 76 62 82 40",
      "M 28 22 C 40 8 70 12 80 26",
      "M 20 40 C 30 50 40 62 62 64",
      "M 34 18 C 26 30 24 44 30 58",
  };
  canvas.draw(circle({46, 42}, 14), {.shadow = {.blur = 18, .color = white}});
  for (const auto& [width, color] : {std::pair{3.4, ink}, {1.9, Color{0xd88a4a}}, {0.6, butter}})
    for (const char* curl : curls) line(canvas, curl, width, color);
}

/// A crumpled letter, and a smaller ball of paper beside it.
void paper(Canvas& canvas) {
  constexpr Color sheet{0xffffff}, shade{0xe6e0ee}, crease{0x9a90aa}, letters{0x6f9be8};
  canvas.draw(path("M 64 52 C 66 44 78 42 83 49 C 88 56 84 65 75 65 C 66 66 62 59 64 52 Z"), rubbish({sheet, shade}));
  line(canvas, "M 69 51 C 73 54 74 50 78 53 M 71 60 C 74 57 78 60 80 57", 1.3, crease);

  const Shape ball = path(
      "M 14 42 C 9 33 17 28 20 21 C 25 12 33 17 39 11 C 47 7 54 14 60 17 C 69 20 66 28 70 34 "
      "C 74 42 66 46 64 53 C 60 62 50 58 43 62 C 34 67 29 59 22 57 C 13 55 17 48 14 42 Z");
  canvas.draw(ball, rubbish({sheet, sheet, shade}));
  canvas.inside(ball, [&] {
    canvas.draw(path("M 42 64 C 40 50 52 46 50 34 C 60 38 66 30 72 34 L 72 66 Z"),
                {.fill = {shade, Color{0xd2c8de}}});
    canvas.draw(path("M 12 44 C 22 44 24 52 34 50 C 34 58 40 60 42 66 L 12 64 Z"), {.fill = {shade}});
  });
  for (const char* writing :
       {"M 27 25 C 33 23 38 25 44 21", "M 25 31 C 32 29 36 31 42 28", "M 25 37 C 29 35 32 37 36 35"})
    line(canvas, writing, 1.8, letters);
  for (const char* fold :
       {"M 20 22 C 24 30 18 36 26 42 C 30 46 28 52 34 50", "M 48 14 C 46 22 54 26 50 34 C 48 42 40 42 36 46",
        "M 50 34 C 58 34 58 42 66 42", "M 42 61 C 40 54 48 52 50 46", "M 60 18 C 56 24 62 26 60 32"})
    line(canvas, fold, 1.4, crease);
}

void banana(Canvas& canvas) {
  const std::vector<Color> skin{butter, gold};
  canvas.draw(path("M 46 22 C 26 26 12 42 10 58 C 24 58 40 50 48 36 Z"), rubbish(skin));
  canvas.draw(path("M 46 22 C 66 24 80 40 84 56 C 70 58 54 50 46 36 Z"), rubbish(skin));
  canvas.draw(path("M 40 26 C 36 44 38 58 46 66 C 56 58 58 42 54 26 Z"), rubbish({cream, butter}));
  canvas.draw(path("M 40 28 C 38 16 42 8 46 6 L 52 8 C 50 16 54 22 54 28 Z"), rubbish({gold, amber}));
  line(canvas, "M 47 34 C 45 44 45 52 47 58", 1, amber);
  for (const Point spot : {Point{24, 48}, {70, 46}}) canvas.draw(circle(spot, 2.5), {.fill = {chestnut}});
}

void spill(Canvas& canvas) {
  canvas.draw(path("M 8 48 C 8 34 26 36 34 30 C 46 20 66 24 66 34 C 82 34 88 50 72 54 C 66 66 44 60 36 62 C 20 66 8 "
                   "60 8 48 Z"),
              rubbish({pink, rose}));
  canvas.draw(path("M 16 46 C 20 38 30 40 36 35 C 32 44 22 44 16 46 Z"), {.fill = {white.faded(0.8)}});
  const auto lying = [](Shape shape) { return turned(std::move(shape), {62, 26}, 62); };
  canvas.draw(lying(box({52, 16, 20, 26}, 6)), rubbish({white, sky}));
  canvas.draw(lying(box({57, 42, 10, 9}, 2)), rubbish({butter, gold}));
  canvas.draw(lying(box({52, 24, 20, 9})), {.fill = {rose}});
}

void iceCream(Canvas& canvas) {
  canvas.draw(path("M 8 50 C 10 38 24 42 30 38 C 44 34 62 40 62 50 C 62 62 44 60 36 62 C 22 66 8 62 8 50 Z"),
              rubbish({mint, teal}));
  canvas.draw(path("M 46 18 L 84 34 L 48 52 Z"), rubbish({Color{0xffd08a}, amber}));
  for (const char* wafer : {"M 56 24 L 54 48", "M 66 28 L 64 43", "M 48 30 L 72 39", "M 48 42 L 74 31"})
    line(canvas, wafer, 1, chestnut);
  canvas.draw(circle({36, 36}, 18), rubbish({Color{0xd4f8e4}, mint}));
  for (const Point chip : {Point{30, 30}, {40, 28}, {34, 42}, {44, 38}})
    canvas.draw(circle(chip, 2.4), {.fill = {umber}});
}

/// A towel that hangs over a corner of a seat.
void towel(Canvas& canvas) {
  constexpr Color shade{0xe4d8f0};
  const Shape cloth = path(
      "M 22 30 C 32 28 46 20 56 15 C 62 17 70 21 76 26 C 78 34 76 42 78 49 C 73 48 70 54 65 53 C 60 51 58 58 52 58 "
      "C 47 56 45 62 40 60 C 41 52 39 46 41 40 C 36 38 28 35 22 30 Z");
  canvas.draw(cloth, rubbish({white}));
  canvas.inside(cloth, [&] {
    // The part that hangs down
    canvas.draw(path("M 41 40 C 52 38 66 32 76 26 L 84 60 L 36 66 Z"), {.fill = {white, shade}});
    for (const auto& [drop, width] : {std::pair{8.0, 2.4}, {14.0, 1.2}})
      canvas.placed({0, drop}, 1, [&] { line(canvas, "M 38 41 C 52 39 66 33 80 24", width, rose); });
    line(canvas, "M 26 26 C 34 32 42 35 47 37", 2.4, rose);
    line(canvas, "M 33 23 C 40 29 47 33 52 35", 1.2, rose);
    line(canvas, "M 54 42 C 55 48 53 52 54 58 M 66 37 C 67 43 65 48 67 53", 1, shade.mixed(ink, 0.4));
  });
}

constexpr std::array pictures{hair, paper, banana, spill, iceCream, towel};

std::vector<Picture> allRubbish() {
  std::vector<Picture> all;
  for (size_t i = 0; i < pictures.size(); ++i)
    all.push_back({"trash" + std::to_string(i) + ".png", 92, 72, pictures[i]});
  return all;
}

// The cleaning tools. They work in the lower part of their frames, around this point.
constexpr Point floorAt{80, 130};

void puffs(Canvas& canvas, double progress, Color color) {
  for (int i = 0; i < 5; ++i) {
    const double aside = (i - 2) * 15 * (0.7 + progress), rise = (2 - std::abs(i - 2)) * 9 * progress;
    canvas.draw(circle({floorAt.x + aside, floorAt.y + 2 - rise}, 11 - 4 * progress),
                {.fill = {white.faded(1 - 0.5 * progress), color.faded(0.8 - 0.5 * progress)}});
  }
}

void stick(Canvas& canvas, double degrees, const std::function<void(const std::function<Shape(Shape)>&)>& head) {
  const auto lean = [=](Shape shape) { return turned(std::move(shape), floorAt, degrees); };
  canvas.draw(lean(box({75, 14, 10, 92}, 5)), {.fill = {butter, amber}, .across = true, .edge = {2.5, plum}});
  head(lean);
}

constexpr std::array swing{-24.0, -8.0, 10.0, 24.0, 8.0};

void broom(Canvas& canvas, int frame) {
  puffs(canvas, frame / 4.0, lavender);
  stick(canvas, swing[static_cast<size_t>(frame)], [&](const auto& lean) {
    canvas.draw(lean(path("M 62 104 L 98 104 L 112 136 L 48 136 Z")), {.fill = {pink, rose}, .edge = {2.5, plum}});
    for (const double x : {64.0, 80.0, 96.0})
      canvas.draw(lean(box({x - 1 + (x - 80) * 0.15, 114, 2, 20})), {.fill = {cerise}});
    canvas.draw(lean(box({58, 96, 44, 13}, 5)), {.fill = {butter, gold}, .edge = {2.5, plum}, .gloss = 2});
  });
}

void mop(Canvas& canvas, int frame) {
  for (int i = 0; i < 6; ++i) {
    const double angle = i * std::numbers::pi / 3 + frame, reach = 22 + 7 * frame;
    canvas.draw(
        circle({floorAt.x + reach * std::cos(angle), floorAt.y - 6 + reach * 0.4 * std::sin(angle)}, 4 + i % 3 * 3),
        {.fill = {white, ice}, .edge = {1.5, sky}});
  }
  stick(canvas, swing[static_cast<size_t>(frame)], [&](const auto& lean) {
    for (int i = 0; i < 6; ++i)
      canvas.draw(lean(box({50.0 + i * 10, 104, 11, 30.0 + i % 2 * 4}, 5)),
                  {.fill = {white, sky}, .edge = {2, plum}});
    canvas.draw(lean(box({58, 96, 44, 13}, 5)), {.fill = {mint, teal}, .edge = {2.5, plum}, .gloss = 2});
  });
}

/// A feather duster, for rubbish on chairs.
void duster(Canvas& canvas, int frame) {
  constexpr std::array wave{-32.0, 4.0, 34.0};
  const double degrees = wave[static_cast<size_t>(frame)];
  const auto lean = [=](Shape shape) { return turned(std::move(shape), {80, 60}, degrees); };
  canvas.draw(lean(box({75, 20, 10, 60}, 5)), {.fill = {butter, amber}, .across = true, .edge = {2.5, plum}});
  for (const Point feather : {Point{64, 92}, {96, 92}, {60, 110}, {100, 110}, {80, 122}, {80, 98}})
    canvas.draw(lean(circle(feather, 17)), {.fill = {blush, pink}, .edge = {2.5, plum}});
  canvas.draw(lean(circle({80, 104}, 21)), {.fill = {blush, pink}});
  decor::sparkles(canvas, {{{28.0 + 20 * frame, 120}, 12}, {{130.0 - 14 * frame, 90}, 9}});
}

// The counter

Picture sign(const std::string& file, const std::string& text) {
  return {file, 44, 60, [=](Canvas& canvas) {
            canvas.draw(lettering(text, 46, {22, 30}),
                        {.fill = {white, butter}, .edge = {4, plum}, .shadow = {.blur = 3, .drop = 2}});
          }};
}

void counterTitle(Canvas& canvas) {
  canvas.draw(box({6, 8, 188, 42}, 21),
              {.fill = {pink, rose}, .edge = {3, white}, .shadow = {.blur = 5, .drop = 2}, .gloss = 4});
  canvas.icon("🧹", {34, 28}, 34, {.degrees = -12, .edge = {2}});
  canvas.draw(lettering("대청소", 26, {118, 29}), {.fill = {white}, .edge = {2.5, cerise}});
}

std::vector<Picture> counter() {
  std::vector<Picture> all{sign("allclean_slash.png", "/"), {"allclean_s.png", 200, 60, counterTitle}};
  for (int left = 0; left <= 5; ++left)
    all.push_back(sign("allclean" + std::to_string(left) + ".png", std::to_string(left)));
  return all;
}

// The award

void light(Canvas& canvas) {
  constexpr Point middle{230, 230};
  for (double reach = 220; reach > 60; reach *= 0.94)
    for (int i = 0; i < 14; ++i)
      canvas.draw(turned(polygon({middle, {230 - reach * 0.13, 230 - reach}, {230 + reach * 0.13, 230 - reach}}),
                         middle, i * 360 / 14.0),
                  {.fill = {(i % 2 ? butter : white).faded(0.06)}});
  canvas.draw(circle(middle, 70), {.shadow = {90, white.faded(0.9)}});
}

void label(Canvas& canvas) {
  canvas.draw(path("M 8 66 L 60 56 L 60 112 L 8 122 L 26 94 Z"), {.fill = {rose, cerise}, .edge = {3, white}});
  canvas.draw(path("M 472 66 L 420 56 L 420 112 L 472 122 L 454 94 Z"), {.fill = {rose, cerise}, .edge = {3, white}});
  canvas.draw(box({44, 28, 392, 86}, 26),
              {.fill = {pink, rose}, .edge = {4, white}, .shadow = {.blur = 8, .drop = 4}, .gloss = 8});
  canvas.draw(lettering("반짝반짝 깨끗해요!", 44, {240, 72}),
              {.fill = {white, butter}, .edge = {4, cerise}, .shadow = {.blur = 3, .drop = 2}});
  decor::sparkles(canvas, {{{52, 30}, 22}, {{428, 110}, 20}, {{410, 24}, 13}});
}

void star(Canvas& canvas) { canvas.draw(sparkle({24, 24}, 22), {.fill = {white}}); }

void bonus(Canvas& canvas) {
  canvas.draw(lettering("보너스", 30, {60, 24}), {.fill = {cream, gold}, .edge = {3, Color{0x8a4a10}}});
}

/// The background of the word "bonus" and of the amounts.
void bonusGround(Canvas& canvas) {
  canvas.draw(box({6, 5, 448, 46}, 23),
              {.fill = {white, blush}, .edge = {3, rose}, .shadow = {.blur = 5, .drop = 2}});
}

const Pictures things("UI_Resources/Image_UI_Clean", allRubbish());
const Pictures tools("UI_Resources/Image_UI_Clean",
                     {film("clean1.png", {3, 3, 160, 160}, duster), film("clean2.png", {5, 5, 160, 160}, mop),
                      film("clean3.png", {5, 5, 160, 160}, broom)});
const Pictures numbers("UI_Resources/Image_UI_Clean", counter());
const Pictures award("UI_Resources/Image_UI_Clean", {{"allclean_light.png", 460, 460, light},
                                                     {"label_clean.png", 480, 140, label},
                                                     {"bonus_back.png", 460, 60, bonusGround}});
const Pictures amounts("UI_Resources", {{"bonus.png", 120, 48, bonus}});
const Pictures stars("Particles", {{"AllClean.png", 48, 48, star}});

}  // namespace
