#include <array>
#include <cmath>
#include <numbers>

#include "content/draw/Pictures.h"
#include "content/draw/screens/Decor.h"

// The shops along the road of classes. Each class has its own house, from a small cottage to a castle.

namespace {

using namespace palette;
using namespace shapes;

constexpr double ground = 236;
constexpr Edge line{2.6, plum}, thin{1.8, plum};
constexpr Color glass{0xbfe6ff}, lamplight{0xffe9b8};

struct Paint {
  Color light, dark, wall;
};
constexpr Paint rosy{pink, rose, Color{0xfff0f5}}, minty{mint, teal, Color{0xeefbf4}},
    sunny{butter, gold, Color{0xfffbe8}}, violets{lavender, violet, Color{0xf6f0ff}},
    airy{sky, blue, Color{0xeff7ff}}, earthen{salmon, coral, Color{0xfff3e4}};

// Parts of houses

/// Walls that stand on the ground.
void walls(Canvas& canvas, const Paint& paint, double left, double width, double height) {
  canvas.draw(box({left, ground - height, width, height}, 4),
              {.fill = {white, paint.wall, paint.light.mixed(white, 0.4)}, .edge = line});
}

void roof(Canvas& canvas, const Paint& paint, const std::string& outline) {
  canvas.draw(path(outline), {.fill = {paint.light, paint.dark}, .edge = line, .gloss = 4});
}

void ledge(Canvas& canvas, const Paint& paint, double left, double width, double y) {
  canvas.draw(box({left, y, width, 11}, 5), {.fill = {paint.light, paint.dark}, .edge = thin, .gloss = 2});
}

void pane(Canvas& canvas, Box frame, Color rim) {
  canvas.draw(box(frame, 4), {.fill = {glass, white, lamplight}, .edge = {2.4, rim}});
}

/// A window with a round top.
void arch(Canvas& canvas, Box frame, Color rim) {
  canvas.draw(joined({box({frame.x, frame.y + frame.width / 2, frame.width, frame.height - frame.width / 2}, 2),
                      circle({frame.x + frame.width / 2, frame.y + frame.width / 2}, frame.width / 2)}),
              {.fill = {glass, white, lamplight}, .edge = {2.4, rim}});
}

void row(Canvas& canvas, int number, double left, double width, double y, Box pane_, Color rim,
         bool isArched = false) {
  for (int i = 0; i < number; ++i) {
    const Box frame{left + (i + 0.5) * width / number - pane_.width / 2, y, pane_.width, pane_.height};
    isArched ? arch(canvas, frame, rim) : pane(canvas, frame, rim);
  }
}

void door(Canvas& canvas, const Paint& paint, double x, double width = 34, double height = 52) {
  canvas.draw(box({x - width / 2, ground - height, width, height}, 8), {.fill = {paint.dark, plum}, .edge = thin});
  canvas.draw(box({x - width / 2 + 6, ground - height + 6, width - 12, height * 0.55}, 5),
              {.fill = {lamplight, white}});
  canvas.draw(circle({x + width / 2 - 7, ground - height * 0.28}, 2.4), {.fill = {butter}});
}

void awning(Canvas& canvas, const Paint& paint, double left, double width, double y) {
  const int scallops = static_cast<int>(width / 20) | 1;
  const double each = width / scallops;
  for (int i = 0; i < scallops; ++i)
    canvas.draw(box({left + i * each, y, each, 24}, 8),
                {.fill = i % 2 ? std::vector<Color>{white, blush} : std::vector<Color>{paint.light, paint.dark},
                 .edge = {1, plum}});
}

void sign(Canvas& canvas, const char* emoji, Point at, Color rim, double radius) {
  canvas.draw(circle(at, radius), {.fill = {white, cream}, .edge = {4, rim}, .shadow = {.blur = 3, .drop = 1}});
  canvas.icon(emoji, at, radius * 1.25);
}

void flag(Canvas& canvas, Point foot, double height, Color light, Color dark) {
  canvas.draw(box({foot.x - 1.2, foot.y - height, 2.4, height}), {.fill = {plum}});
  canvas.draw(path("M " + std::to_string(foot.x) + " " + std::to_string(foot.y - height) + " L " +
                   std::to_string(foot.x + 21) + " " + std::to_string(foot.y - height + 7) + " L " +
                   std::to_string(foot.x) + " " + std::to_string(foot.y - height + 14) + " Z"),
              {.fill = {light, dark}, .edge = {1.4, plum}});
}

void things(Canvas& canvas, const std::vector<decor::Sticker>& all) {
  for (const auto& [emoji, at, size, degrees] : all)
    canvas.icon(emoji, at, size, {.degrees = degrees, .shadow = {.blur = 2, .drop = 1}});
}

// The houses, from the lowest class to the highest

void cottage(Canvas& canvas) {
  canvas.draw(box({186, 108, 17, 44}, 2), {.fill = {salmon, coral}, .edge = thin});
  for (const decor::Spot& puff : {decor::Spot{{197, 98}, 6}, {{206, 86}, 8}, {{219, 72}, 10}})
    canvas.draw(circle(puff.centre, puff.radius), {.fill = {white.faded(0.85)}});
  walls(canvas, rosy, 92, 116, 78);
  roof(canvas, rosy, "M 78 166 L 146 108 C 149 106 151 106 154 108 L 222 166 L 214 172 L 86 172 Z");
  pane(canvas, {104, 188, 34, 28}, rose);
  door(canvas, rosy, 176, 32, 50);
  things(canvas, {{"🌷", {112, 224}, 18}, {"🌷", {129, 224}, 18}, {"💈", {214, 208}, 40}, {"🪴", {84, 222}, 28}});
  sign(canvas, "✂️", {150, 146}, rose, 17);
}

/// A high, narrow house in a lane, with laundry on a line.
void inTheLane(Canvas& canvas) {
  walls(canvas, minty, 104, 74, 136);
  walls(canvas, minty, 178, 46, 74);
  roof(canvas, minty, "M 92 104 L 116 62 L 166 62 L 190 104 Z");
  roof(canvas, minty, "M 176 146 L 186 146 L 236 166 L 232 174 L 176 174 Z");
  row(canvas, 2, 108, 66, 114, {0, 0, 19, 24}, teal);
  for (const double x : {124.0, 158.0}) things(canvas, {{"🌼", {x, 142}, 15}});
  awning(canvas, minty, 100, 82, 160);
  pane(canvas, {111, 188, 26, 30}, teal);
  door(canvas, minty, 159, 28, 48);
  pane(canvas, {190, 186, 24, 24}, teal);
  canvas.draw(path("M 60 150 C 74 160 90 158 104 150"), {.edge = {1.2, umber}});
  canvas.draw(box({58, 148, 4, 88}), {.fill = {chestnut}});
  things(canvas, {{"👚", {76, 164}, 22}, {"🧦", {93, 163}, 17}, {"🚲", {236, 218}, 36}});
  sign(canvas, "💇", {141, 84}, teal, 19);
}

/// A traditional Korean house with a tiled roof and curved eaves.
void hanok(Canvas& canvas) {
  canvas.draw(box({60, 222, 180, 14}, 3), {.fill = {Color{0xe4dcea}, Color{0xc4b8d2}}, .edge = thin});
  canvas.draw(box({76, 156, 148, 68}), {.fill = {white, cream}, .edge = line});
  for (const double x : {76.0, 116.0, 176.0, 216.0})
    canvas.draw(box({x, 154, 9, 70}), {.fill = {Color{0xc27a50}, chestnut}, .edge = {1.2, umber}});
  for (const double x : {88.0, 188.0})
    for (int i = 0; i < 3; ++i)
      canvas.draw(box({x + i * 9.0, 170, 7, 40}), {.fill = {lamplight}, .edge = {1.2, chestnut}});
  canvas.draw(box({127, 166, 47, 58}), {.fill = {Color{0xc27a50}, chestnut}, .edge = {1.6, umber}});
  canvas.draw(box({131, 170, 18, 50}), {.fill = {lamplight, white}});
  canvas.draw(box({152, 170, 18, 50}), {.fill = {lamplight, white}});
  const Shape tiles = path(
      "M 40 146 C 62 146 84 132 96 104 C 116 110 184 110 204 104 C 216 132 238 146 260 146 "
      "C 252 162 232 162 216 160 C 180 156 120 156 84 160 C 68 162 48 162 40 146 Z");
  canvas.draw(tiles, {.fill = {Color{0x7a86b8}, Color{0x4c5688}}, .edge = line, .gloss = 4});
  canvas.inside(tiles, [&] {
    for (int i = -7; i <= 7; ++i)
      canvas.draw(path("M " + std::to_string(150 + i * 8) + " 104 L " + std::to_string(150 + i * 16) + " 164"),
                  {.edge = {1.6, Color{0x3c4474}}});
  });
  canvas.draw(path("M 88 106 C 92 98 100 102 108 103 L 192 103 C 200 102 208 98 212 106 L 206 110 L 94 110 Z"),
              {.fill = {white, lilac}, .edge = thin});
  things(canvas, {{"🏮", {96, 172}, 24}, {"🏮", {204, 172}, 24}, {"🌸", {50, 214}, 30}, {"🪴", {252, 216}, 32}});
  sign(canvas, "🎨", {150, 132}, gold, 19);
}

void downtown(Canvas& canvas) {
  walls(canvas, airy, 78, 144, 168);
  ledge(canvas, airy, 72, 156, 62);
  canvas.draw(box({100, 24, 100, 38}, 6), {.fill = {violet, plum}, .edge = {3, butter}});
  canvas.draw(lettering("HAIR", 25, {150, 43}), {.fill = {white, butter}, .shadow = {5, pink}});
  for (const double x : {112.0, 186.0}) canvas.draw(box({x, 60, 4, 8}), {.fill = {plum}});
  for (int floor = 0; floor < 2; ++floor) row(canvas, 4, 82, 136, 82 + floor * 36, {0, 0, 22, 24}, blue);
  awning(canvas, airy, 72, 156, 156);
  pane(canvas, {88, 186, 38, 40}, blue);
  pane(canvas, {174, 186, 38, 40}, blue);
  door(canvas, airy, 150);
  things(canvas, {{"👒", {107, 208}, 24}, {"👜", {193, 208}, 24}, {"🚏", {238, 204}, 52}, {"🛵", {58, 218}, 36}});
  canvas.draw(box({218, 84, 22, 62}, 5), {.fill = {pink, rose}, .edge = {2.4, white}});
  things(canvas, {{"💄", {229, 101}, 20}, {"💋", {229, 127}, 18}});
}

void studio(Canvas& canvas) {
  walls(canvas, violets, 70, 160, 84);
  const Shape skylight = path("M 70 152 L 70 118 L 196 62 L 230 62 L 230 152 Z");
  canvas.draw(skylight, {.fill = {white, glass, Color{0xd7c6ff}}, .edge = line});
  canvas.inside(skylight, [&] {
    for (double x = 94; x < 230; x += 27) canvas.draw(box({x, 50, 3, 110}), {.fill = {lavender}});
    canvas.draw(box({60, 118, 180, 3}), {.fill = {lavender}});
    for (const double x : {84.0, 170.0})
      canvas.draw(polygon({{x, 152}, {x + 44, 62}, {x + 58, 62}, {x + 14, 152}}), {.fill = {white.faded(0.6)}});
  });
  roof(canvas, violets, "M 60 122 L 194 56 L 238 56 L 238 64 L 198 64 L 64 130 Z");
  ledge(canvas, violets, 64, 172, 148);
  pane(canvas, {80, 170, 62, 52}, violet);
  door(canvas, violets, 170, 36, 58);
  pane(canvas, {198, 170, 24, 52}, violet);
  things(canvas,
         {{"💅", {111, 197}, 36}, {"🖼️", {210, 196}, 18}, {"🌳", {44, 206}, 62}, {"🪴", {246, 216}, 34}});
}

/// A house with one wide arch over its whole front.
void arcade(Canvas& canvas) {
  const Shape front = path("M 46 236 L 46 148 C 60 60 240 60 254 148 L 254 236 Z");
  canvas.draw(front, {.fill = {white, minty.wall, mint.mixed(white, 0.4)}, .edge = line});
  canvas.draw(path("M 34 150 C 50 38 250 38 266 150 L 250 150 C 236 66 64 66 50 150 Z"),
              {.fill = {minty.light, minty.dark}, .edge = line, .gloss = 4});
  for (int i = 0; i < 7; ++i) {
    const double angle = (180 + i * 30) * std::numbers::pi / 180;
    canvas.draw(circle({150 + 100 * std::cos(angle), 146 + 77 * std::sin(angle)}, 4), {.fill = {white, butter}});
  }
  canvas.inside(path("M 84 150 C 92 92 208 92 216 150 Z"), [&] {
    canvas.draw(box({80, 80, 140, 74}), {.fill = {glass, white}});
    for (int i = -3; i <= 3; ++i)
      canvas.draw(polygon({{150, 152}, {148.0 + i * 30, 84}, {152.0 + i * 30, 84}}), {.fill = {teal}});
  });
  awning(canvas, minty, 44, 212, 154);
  pane(canvas, {60, 184, 62, 42}, teal);
  pane(canvas, {178, 184, 62, 42}, teal);
  door(canvas, minty, 150, 40, 54);
  things(canvas, {{"🧴", {78, 206}, 25}, {"👗", {103, 206}, 27}, {"👠", {196, 208}, 24}, {"🎀", {221, 206}, 24}});
  sign(canvas, "💆", {150, 128}, teal, 22);
}

/// A beach house with a straw roof, between palms.
void lounge(Canvas& canvas) {
  canvas.draw(box({40, 220, 220, 16}, 3), {.fill = {Color{0xe8b27a}, Color{0xb87a4c}}, .edge = thin});
  canvas.draw(box({76, 142, 148, 80}), {.fill = {cream, peach}, .edge = line});
  for (double x = 80; x < 224; x += 12) canvas.draw(box({x, 144, 1.6, 76}), {.fill = {chestnut.faded(0.35)}});
  const Shape straw = path(
      "M 150 54 C 166 92 204 122 250 136 L 244 154 L 232 146 L 222 156 L 208 148 L 196 158 L 182 149 "
      "L 166 158 L 150 150 L 134 158 L 118 149 L 104 158 L 92 148 L 78 156 L 68 146 L 56 154 "
      "L 50 136 C 96 122 134 92 150 54 Z");
  canvas.draw(straw, {.fill = {butter, gold, Color{0xd89a4a}}, .edge = line});
  canvas.inside(straw, [&] {
    for (int i = -6; i <= 6; ++i)
      canvas.draw(path("M 150 60 C " + std::to_string(150 + i * 4) + " 100 " + std::to_string(150 + i * 12) +
                       " 120 " + std::to_string(150 + i * 18) + " 160"),
                  {.edge = {1.3, amber}});
  });
  pane(canvas, {88, 170, 40, 34}, coral);
  door(canvas, earthen, 152, 34, 62);
  pane(canvas, {178, 170, 36, 34}, coral);
  things(canvas, {{"🌴", {40, 168}, 104},
                  {"🌴", {262, 182}, 80},
                  {"🍹", {108, 188}, 24},
                  {"🌺", {196, 188}, 24},
                  {"⛱️", {232, 208}, 42}});
  sign(canvas, "☀️", {150, 112}, coral, 21);
}

void mansion(Canvas& canvas) {
  walls(canvas, rosy, 66, 168, 136);
  roof(canvas, violets, "M 56 102 L 74 52 L 226 52 L 244 102 Z");
  for (const double x : {98.0, 202.0}) {
    canvas.draw(polygon({{x - 17, 74}, {x, 56}, {x + 17, 74}}), {.fill = {white, blush}, .edge = thin});
    arch(canvas, {x - 10, 72, 20, 26}, rose);
  }
  ledge(canvas, rosy, 56, 188, 98);
  row(canvas, 5, 70, 160, 116, {0, 0, 19, 32}, rose, true);
  for (int i = 0; i < 5; ++i)
    canvas.draw(box({74.0 + i * 32, 138, 25, 10}, 2), {.fill = {white.faded(0.5)}, .edge = {1.6, plum}});
  awning(canvas, rosy, 60, 180, 158);
  arch(canvas, {80, 186, 38, 42}, rose);
  arch(canvas, {182, 186, 38, 42}, rose);
  door(canvas, rosy, 150, 36, 54);
  things(canvas, {{"🌹", {99, 214}, 24}, {"💐", {201, 214}, 24}, {"🌲", {52, 208}, 52}, {"🌲", {248, 208}, 52}});
  sign(canvas, "🦶", {150, 76}, rose, 22);
}

void bathhouse(Canvas& canvas) {
  for (const decor::Spot& puff : {decor::Spot{{92, 74}, 13}, {{108, 56}, 10}, {{205, 70}, 12}, {{190, 50}, 9}})
    canvas.draw(circle(puff.centre, puff.radius), {.fill = {white, white.faded(0.6)}});
  const Shape dome = path("M 92 130 C 92 60 208 60 208 130 Z");
  canvas.draw(dome, {.fill = {white, sky, blue}, .edge = line, .gloss = 6});
  canvas.inside(dome, [&] {
    for (const double reach : {20.0, 44.0})
      canvas.draw(tilted(circle({0, 0}, reach), {150, 130}, {1, 0}, {0, 1.32}), {.edge = {1.6, white}});
  });
  canvas.draw(box({146, 58, 8, 22}, 3), {.fill = {butter, gold}, .edge = {1.4, plum}});
  ledge(canvas, airy, 60, 180, 126);
  walls(canvas, airy, 68, 164, 100);
  for (int i = 0; i < 6; ++i) {
    const double x = 70 + i * 29.4;
    canvas.draw(box({x, 140, 12, 96}, 3), {.fill = {white, ice, sky}, .across = true, .edge = thin});
  }
  for (const double x : {90.6, 178.8}) arch(canvas, {x - 6, 158, 16, 44}, blue);
  door(canvas, airy, 150, 34, 68);
  things(canvas, {{"⛲", {44, 204}, 56}, {"🦢", {252, 216}, 38}, {"🪷", {226, 228}, 20}});
  sign(canvas, "🛁", {150, 106}, blue, 21);
}

void hotel(Canvas& canvas) {
  walls(canvas, sunny, 54, 62, 118);
  walls(canvas, sunny, 184, 62, 118);
  walls(canvas, sunny, 104, 92, 186);
  for (const double left : {50.0, 180.0}) ledge(canvas, sunny, left, 70, 112);
  ledge(canvas, sunny, 98, 104, 44);
  flag(canvas, {118, 44}, 30, pink, rose);
  flag(canvas, {178, 44}, 30, mint, teal);
  for (int floor = 0; floor < 3; ++floor) {
    row(canvas, 2, 56, 48, 132 + floor * 26, {0, 0, 14, 17}, amber);
    row(canvas, 2, 196, 48, 132 + floor * 26, {0, 0, 14, 17}, amber);
  }
  for (int floor = 0; floor < 2; ++floor) row(canvas, 4, 106, 88, 104 + floor * 27, {0, 0, 14, 18}, amber);
  canvas.draw(path("M 100 172 C 120 158 180 158 200 172 L 206 186 L 94 186 Z"),
              {.fill = {coral, cerise}, .edge = line, .gloss = 3});
  for (const double x : {100.0, 196.0}) canvas.draw(box({x, 184, 4, 52}), {.fill = {gold}, .edge = {1, plum}});
  door(canvas, earthen, 150, 46, 46);
  canvas.draw(polygon({{130, 236}, {170, 236}, {180, 240}, {120, 240}}), {.fill = {rose}});
  things(canvas, {{"🌳", {34, 212}, 46}, {"🌳", {266, 212}, 46}, {"🧳", {214, 226}, 24}});
  sign(canvas, "🌿", {150, 76}, gold, 21);
}

void theatre(Canvas& canvas) {
  for (const double lean : {-1.0, 1.0})
    canvas.draw(polygon({{150 + lean * 96, 232}, {150 + lean * 146, 20}, {150 + lean * 104, 14}}),
                {.fill = {butter.faded(0), butter.faded(0.5)}});
  walls(canvas, violets, 62, 176, 132);
  canvas.draw(polygon({{62, 104}, {62, 84}, {96, 84}, {96, 66}, {204, 66}, {204, 84}, {238, 84}, {238, 104}}),
              {.fill = {lavender, violet}, .edge = line});
  canvas.draw(star({150, 48}, 38),
              {.fill = {cream, butter, gold}, .edge = {3, plum}, .shadow = {9, butter}, .gloss = 3});
  for (const double x : {80.0, 204.0}) arch(canvas, {x, 116, 18, 34}, violet);
  canvas.draw(box({50, 152, 200, 34}, 6), {.fill = {plum, Color{0x3b164c}}, .edge = {3, gold}});
  for (int i = 0; i < 13; ++i)
    for (const double y : {155.0, 183.0}) canvas.draw(circle({58 + i * 15.4, y}, 2.4), {.fill = {white, butter}});
  canvas.draw(lettering("SUPER STAR", 19, {150, 169}), {.fill = {white, butter}});
  pane(canvas, {72, 194, 36, 34}, violet);
  pane(canvas, {192, 194, 36, 34}, violet);
  door(canvas, violets, 150, 50, 46);
  canvas.draw(polygon({{132, 230}, {168, 230}, {186, 240}, {114, 240}}), {.fill = {rose, cerise}});
  things(canvas, {{"📸", {90, 212}, 22}, {"🎬", {210, 212}, 22}, {"🌟", {34, 218}, 28}, {"🌟", {266, 218}, 28}});
}

/// The skyscraper of a company that works all over the world.
void skyscraper(Canvas& canvas) {
  walls(canvas, airy, 50, 58, 98);
  walls(canvas, minty, 192, 58, 122);
  ledge(canvas, airy, 46, 66, 132);
  ledge(canvas, minty, 188, 66, 108);
  canvas.draw(path("M 106 236 L 112 82 C 114 70 186 70 188 82 L 194 236 Z"),
              {.fill = {white, glass, sky, blue}, .edge = line});
  canvas.inside(path("M 106 236 L 112 82 L 188 82 L 194 236 Z"), [&] {
    for (double y = 96; y < 190; y += 14) canvas.draw(box({100, y, 100, 2.4}), {.fill = {white.faded(0.85)}});
    for (double x = 116; x < 190; x += 17) canvas.draw(box({x, 80, 2, 108}), {.fill = {white.faded(0.6)}});
    canvas.draw(polygon({{112, 190}, {150, 70}, {166, 70}, {128, 190}}), {.fill = {white.faded(0.5)}});
  });
  canvas.icon("🌏", {150, 46}, 66, {.edge = {3}, .shadow = {8, sky}});
  for (int floor = 0; floor < 3; ++floor) row(canvas, 3, 52, 54, 152 + floor * 24, {0, 0, 11, 14}, blue);
  for (int floor = 0; floor < 4; ++floor) row(canvas, 3, 194, 54, 128 + floor * 24, {0, 0, 11, 14}, teal);
  awning(canvas, airy, 98, 104, 184);
  door(canvas, airy, 150, 42, 40);
  things(canvas, {{"🗼", {28, 200}, 62}, {"🛬", {262, 66}, 34}, {"🚕", {270, 226}, 30}});
}

void tower(Canvas& canvas, const Paint& paint, double x, double width, double height) {
  const double top = ground - height;
  walls(canvas, paint, x - width / 2, width, height);
  canvas.placed({x, top}, width / 40, [&] {
    canvas.draw(path("M -24 2 C -40 -22 -10 -30 0 -52 C 10 -30 40 -22 24 2 Z"),
                {.fill = {paint.light, paint.dark}, .edge = line, .gloss = 4});
    canvas.draw(circle({0, -54}, 4.5), {.fill = {cream, gold}, .edge = {1.4, plum}});
  });
  arch(canvas, {x - width / 5, top + 14, width / 2.5, 30}, paint.dark);
}

void palace(Canvas& canvas) {
  tower(canvas, violets, 58, 38, 118);
  tower(canvas, violets, 242, 38, 118);
  tower(canvas, rosy, 150, 58, 136);
  walls(canvas, rosy, 72, 156, 88);
  for (int i = 0; i < 8; ++i)
    canvas.draw(box({74.0 + i * 20, 138, 12, 14}, 2), {.fill = {white, rosy.wall}, .edge = thin});
  ledge(canvas, sunny, 68, 164, 150);
  arch(canvas, {84, 176, 30, 44}, rose);
  arch(canvas, {186, 176, 30, 44}, rose);
  canvas.draw(joined({box({128, 190, 44, 46}), circle({150, 190}, 22)}),
              {.fill = {butter, gold, amber}, .edge = line});
  canvas.draw(box({149, 170, 2, 66}), {.fill = {plum}});
  things(canvas, {{"🌷", {99, 228}, 20}, {"🌷", {201, 228}, 20}, {"🦄", {262, 220}, 34}, {"🌹", {30, 222}, 26}});
  sign(canvas, "👑", {150, 124}, gold, 20);
}

/// A golden castle on a cloud, in front of a rainbow.
void legend(Canvas& canvas) {
  constexpr std::array bow{coral, amber, butter, mint, sky, lavender};
  for (int i = 0; i < std::ssize(bow); ++i) {
    const double outer = 146 - i * 7;
    const Shape band = [=](cairo_t* cairo) {
      cairo_arc(cairo, 150, 186, outer, std::numbers::pi, 0);
      cairo_line_to(cairo, 150 + outer, 226);
      cairo_line_to(cairo, 150 + outer - 7.5, 226);
      cairo_arc_negative(cairo, 150, 186, outer - 7.5, 0, std::numbers::pi);
      cairo_line_to(cairo, 150 - outer + 7.5, 226);
      cairo_line_to(cairo, 150 - outer, 226);
      cairo_close_path(cairo);
    };
    canvas.draw(band, {.fill = {bow[static_cast<size_t>(i)].mixed(white, 0.25)}});
  }
  tower(canvas, sunny, 94, 34, 118);
  tower(canvas, sunny, 206, 34, 118);
  tower(canvas, sunny, 150, 62, 134);
  walls(canvas, sunny, 94, 112, 72);
  ledge(canvas, sunny, 88, 124, 160);
  arch(canvas, {102, 180, 22, 30}, amber);
  arch(canvas, {176, 180, 22, 30}, amber);
  canvas.draw(joined({box({134, 190, 32, 40}), circle({150, 190}, 16)}), {.fill = {white, pink, rose}, .edge = line});
  std::vector<Shape> cloud;
  for (const decor::Spot& puff : {decor::Spot{{24, 226}, 14},
                                  {{46, 222}, 18},
                                  {{78, 226}, 22},
                                  {{112, 230}, 18},
                                  {{150, 234}, 18},
                                  {{188, 230}, 18},
                                  {{222, 226}, 22},
                                  {{254, 222}, 18},
                                  {{276, 226}, 14}})
    cloud.push_back(circle(puff.centre, puff.radius));
  canvas.draw(joined(cloud), {.edge = {2.4, lavender}});
  canvas.draw(joined(cloud), {.fill = {white, lilac}});
  sign(canvas, "🏆", {150, 134}, amber, 20);
  decor::sparkles(canvas, {{{64, 106}, 12}, {{236, 106}, 12}, {{112, 52}, 9}, {{190, 50}, 10}});
}

constexpr std::array houses{cottage, inTheLane, hanok, downtown, studio,     arcade, lounge,
                            mansion, bathhouse, hotel, theatre,  skyscraper, palace, legend};

const Pictures shops("UI_Resources/Image_UI_ShopClass", [] {
  std::vector<Picture> shops;
  for (size_t number = 0; number < houses.size(); ++number)
    shops.push_back({(number < 10 ? "shop0" : "shop") + std::to_string(number) + ".png", 300, 240, houses[number]});
  return shops;
}());

}  // namespace
