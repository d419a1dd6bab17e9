#include "content/dolls/Props.h"

#include <iterator>
#include <map>

#include "content/dolls/Bodies.h"
#include "content/draw/dolls/Cells.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

using Drawing = std::function<void(Canvas&)>;

constexpr Point middle{propSize / 2.0, propSize / 2.0};

Style made(std::vector<Color> fill) { return {.fill = std::move(fill), .edge = {0.8, umber}}; }

/// Draws a tool so that it points away from the hand. `drawing` draws it upright, with the grip at the origin.
Drawing tool(const Drawing& drawing) {
  return [=](Canvas& canvas) { canvas.tilted({gripX, gripY}, {1, 0.83}, {-0.83, 1}, [&] { drawing(canvas); }); };
}

Drawing sign(const char* emoji, double size) {
  return [=](Canvas& canvas) { canvas.icon(emoji, middle, size); };
}

void scissors(Canvas& canvas) {
  for (const double side : {-1.0, 1.0}) {
    canvas.draw(circle({side * 2.4, 2.6}, 2.4), made({rose}));
    canvas.draw(circle({side * 2.4, 2.6}, 1), {.fill = {blush}});
    canvas.draw(polygon({{-side * 0.4, 0.5}, {side * 1.5, 0.5}, {-side * 2.2, -13}}), made({white, lilac}));
  }
}
/// Closed scissors.
void snip(Canvas& canvas) {
  for (const double side : {-1.0, 1.0}) {
    canvas.draw(circle({side * 1.7, 2.8}, 2.3), made({rose}));
    canvas.draw(circle({side * 1.7, 2.8}, 0.9), {.fill = {blush}});
  }
  canvas.draw(polygon({{-1.5, 0.5}, {1.5, 0.5}, {0, -14}}), made({white, lilac}));
}
void comb(Canvas& canvas) {
  for (double y = -11.5; y < -2; y += 1.9) canvas.draw(box({0, y, 4.4, 0.9}, 0.4), {.fill = {plum}});
  canvas.draw(box({-1.6, -13, 3, 16}, 1.4), made({lavender, violet}));
}
void brush(Canvas& canvas) {
  canvas.draw(box({-2.3, -12.5, 4.6, 6}, 1), made({rose, cream}));
  canvas.draw(box({-1.2, -7, 2.4, 10}, 1.1), made({iris}));
}
void powder(Canvas& canvas) {
  canvas.draw(box({-1, -6, 2, 9}, 1), made({gold, amber}));
  canvas.draw(box({-3.2, -13, 6.4, 7.5}, 3), made({blush, pink}));
}
void polish(Canvas& canvas) {
  canvas.draw(box({-0.8, -9, 1.6, 6}, 0.8), made({rose}));
  canvas.draw(box({-1.5, -4, 3, 7}, 1.2), made({plum}));
}
void mirror(Canvas& canvas) {
  canvas.draw(box({-1.1, -5, 2.2, 8}, 1), made({gold, amber}));
  canvas.draw(circle({0, -9}, 4.6), made({gold}));
  canvas.draw(circle({0, -9}, 3.2), {.fill = {white, sky}});
}

void dryer(Canvas& canvas) {
  canvas.draw(box({6, 11, 4.5, 9}, 2), made({rose}));
  canvas.draw(box({3, 5, 14, 8.5}, 4), made({pink, rose}));
  canvas.draw(box({17, 6, 4, 6.5}, 1), made({lilac}));
}
void bowl(Canvas& canvas) {
  canvas.draw(path("M 5 11 L 21 11 C 21 20 5 20 5 11 Z"), made({sky, blue}));
  canvas.draw(box({5, 9.5, 16, 3}, 1.5), made({pink}));
}
void towel(Canvas& canvas) {
  canvas.draw(box({3, 8, 20, 11}, 4), made({white, mint}));
  canvas.draw(box({3.5, 14, 19, 2}), {.fill = {teal}});
}
void oil(Canvas& canvas) {
  canvas.draw(box({10, 3, 5, 5}, 1), made({gold}));
  canvas.draw(box({7.5, 7, 10, 13}, 3.5), made({mint, teal}));
  canvas.draw(heart({12.5, 13.5}, 2.4), {.fill = {white}});
}
void coffee(Canvas& canvas) {
  canvas.draw(box({3, 17, 20, 3}, 1.5), made({white, lilac}));
  canvas.draw(circle({18, 12}, 2.8), made({white}));
  canvas.draw(path("M 6 8 L 18 8 C 18 20 6 20 6 8 Z"), made({white, blush}));
  canvas.draw(box({6.5, 7, 11, 2.6}, 1.3), made({brown}));
}
void cookie(Canvas& canvas) {
  canvas.draw(box({3, 17, 20, 3}, 1.5), made({white, lilac}));
  canvas.draw(circle({13, 12}, 6.2), made({gold, amber}));
  for (const Point crumb : {Point{10.5, 10}, {14.5, 9}, {12.5, 13.5}, {16, 13}})
    canvas.draw(circle(crumb, 1.1), {.fill = {brown}});
}
void magazine(Canvas& canvas) {
  canvas.draw(polygon({{2, 5}, {13, 7.5}, {13, 21.5}, {2, 19}}), made({pink, rose}));
  canvas.draw(polygon({{24, 5}, {13, 7.5}, {13, 21.5}, {24, 19}}), made({blush, pink}));
  canvas.draw(heart({18.5, 13.5}, 3), {.fill = {white}});
}
void phone(Canvas& canvas) {
  canvas.draw(box({8, 5, 8.5, 14.5}, 2.2), made({lavender, violet}));
  canvas.draw(circle({10.8, 7.9}, 1.1), {.fill = {white}});
}

void curlers(Canvas& canvas) {
  for (const double x : {4.0, 10.5, 17.0})
    canvas.draw(box({x, 8 + std::abs(x - 10.5) * 0.3, 5.5, 9}, 2), made({pink, orchid}));
}
void foam(Canvas& canvas) {
  constexpr std::tuple<double, double, double> bubbles[] = {
      {8, 15, 6}, {17, 16, 6.5}, {13, 9, 6}, {21, 11, 3.5}, {5, 9, 3}};
  for (const auto& [x, y, size] : bubbles)
    canvas.draw(circle({x, y}, size), {.fill = {white, ice}, .edge = {0.6, sky}});
}
/// A hairdressing cape, seen from behind.
void cape(Canvas& canvas) {
  const Shape cloth = path("M 9.5 2.5 C 4 4 1.5 13 1.5 23 C 8 25.5 18 25.5 24.5 23 C 24.5 13 22 4 16.5 2.5 Z");
  canvas.draw(cloth, made({white, lilac}));
  canvas.inside(cloth, [&] {
    for (const Point at : {Point{6, 12}, {13, 9}, {20, 12}, {4.5, 19}, {13, 17}, {21.5, 19}})
      canvas.draw(heart(at, 1.5), {.fill = {pink}});
  });
  canvas.draw(box({9, 1.2, 8, 2.6}, 1.3), made({rose}));
}
/// Hair that has been cut off.
void locks(Canvas& canvas) {
  for (const auto& [at, degrees] : {std::pair{Point{6, 6}, 20.0}, {Point{15, 11}, -50.0}, {Point{8, 18}, 80.0}})
    canvas.draw(turned(outline("M", at.x - 5, at.y, "C", at.x - 2, at.y - 6, at.x + 4, at.y - 5, at.x + 5, at.y + 2,
                               "C", at.x + 2, at.y - 1.5, at.x - 2, at.y - 1.5, at.x - 5, at.y, "Z"),
                       at, degrees),
                {.fill = {chestnut, umber}, .edge = {0.8, white}});
}
void drop(Canvas& canvas, Point at, double size) {
  canvas.placed(at, size, [&] {
    canvas.draw(path("M 0 -1.8 C 0.4 -0.8 1 0 0 1 C -1 0 -0.4 -0.8 0 -1.8 Z"),
                {.fill = {ice, sky}, .edge = {0.25, blue}});
  });
}
void drops(Canvas& canvas) {
  for (const auto& [x, y, size] : {std::tuple{6.0, 7.0, 2.4},
                                   {14.0, 5.0, 2.0},
                                   {20.0, 11.0, 2.6},
                                   {11.0, 15.0, 2.2},
                                   {18.0, 20.0, 1.8},
                                   {5.0, 20.0, 1.8}})
    drop(canvas, {x, y}, size);
}
/// A shower head that is held at its hose.
void shower(Canvas& canvas) {
  canvas.draw(path("M 8 17 C 7 11 10 7 14 6"), {.edge = {3.6, umber}});
  canvas.draw(path("M 8 17 C 7 11 10 7 14 6"), {.edge = {2.2, lavender}});
  canvas.draw(turned(box({11.5, 4, 10, 4.4}, 2), {16, 6}, 25), made({white, lilac}));
  for (const Point at : {Point{12, 13}, {16.5, 14.5}, {13, 19}, {18, 20.5}}) drop(canvas, at, 1.7);
}
/// Air that is blown to the right.
void wind(Canvas& canvas) {
  const Shape air = joined(
      {path("M 4 8 C 8 5 12 10 18 6.5"), path("M 3 13.5 C 8 11 13 16 22 12.5"), path("M 4 19 C 8 16 12 21 17 18")});
  canvas.draw(air, {.edge = {2.6, white.faded(0.7)}});
  canvas.draw(air, {.edge = {1.1, sky}});
}
void duck(Canvas& canvas) {
  canvas.draw(path("M 4 14 C 3 22 8 23 13 23 C 20 23 23 19 22 12 C 19 15 15 15 13 14 C 10 13 6 16 4 14 Z"),
              made({butter, gold}));
  canvas.draw(circle({9, 10}, 5.2), made({butter}));
  canvas.draw(path("M 4.6 10 C 1 9.5 1 13 5 12.6 Z"), made({coral}));
  canvas.draw(circle({7.6, 8.8}, 1), {.fill = {umber}});
}
void steam(Canvas& canvas) {
  for (const auto& [x, y, size] : {std::tuple{9.0, 19.0, 4.0}, {16.0, 14.0, 4.6}, {10.0, 8.0, 3.2}, {16.0, 4.5, 2.0}})
    canvas.draw(circle({x, y}, size), {.fill = {white.faded(0.95), blush.faded(0.9)}, .edge = {0.5, white}});
}
void shades(Canvas& canvas) {
  canvas.draw(box({2, 10.2, 22, 1.8}, 0.9), {.fill = {plum}});
  for (const double x : {2.2, 14.4}) {
    const Shape lens = box({x, 9.5, 9.4, 7}, 3);
    canvas.draw(lens, made({plum, violet}));
    canvas.draw(path(x < 10 ? "M 4.5 14 L 7.5 11" : "M 16.7 14 L 19.7 11"), {.edge = {0.9, white.faded(0.8)}});
  }
}
/// Dye on three locks of a customer's hair.
void paint(Canvas& canvas) {
  for (const auto& [x, y, length] : {std::tuple{17.0, 4.0, 15.0}, {4.0, 4.0, 16.0}, {10.5, 2.0, 21.0}})
    canvas.placed({x, y}, 1, [&] {
      canvas.draw(outline("M 3 0 C -0.5 0 -1.5", length * 0.5, "1.5", length, "C 5", length * 0.8, "7.5",
                          length * 0.4, "6 1.5 C 5.5 0.4 4.5 0 3 0 Z"),
                  {.fill = {pink, orchid, violet}, .edge = {0.6, plum}});
      canvas.draw(outline("M 2.6 2.5 C 1.4 5 1.2", length * 0.4, "1.6", length * 0.6),
                  {.edge = {0.9, white.faded(0.7)}});
    });
}
/// Foils that are wrapped around dyed hair.
void foils(Canvas& canvas) {
  for (const auto& [x, y] : {std::pair{3.5, 4.0}, {10.5, 2.0}, {17.5, 4.0}}) {
    canvas.draw(box({x, y, 5.6, 15}, 1), made({white, lilac, lavender}));
    canvas.draw(box({x, y + 9, 5.6, 1.2}), {.fill = {iris.faded(0.6)}});
  }
}
void bubbles(Canvas& canvas) {
  for (const auto& [x, y, size] : {std::tuple{7.0, 18.0, 4.2}, {17.0, 13.0, 5.2}, {9.0, 6.0, 3.0}}) {
    canvas.draw(circle({x, y}, size), {.fill = {white.faded(0.7), sky.faded(0.5)}, .edge = {0.9, blue.faded(0.8)}});
    canvas.draw(circle({x - size * 0.35, y - size * 0.35}, size * 0.25), {.fill = {white}});
  }
}
/// The glass front of a tanning machine, with its warm light. It is drawn over the person inside.
void glass(Canvas& canvas) {
  canvas.draw(box({0, 0, propSize, propSize}), {.fill = {gold.faded(0.22), butter.faded(0.1), amber.faded(0.26)}});
  for (const auto& [x, width] : {std::pair{0.1, 0.12}, {0.28, 0.04}})
    canvas.draw(box({x * propSize, 0, width * propSize, propSize}), {.fill = {white.faded(0.45), white.faded(0.1)}});
}

// clang-format off
const std::map<std::string, Drawing> drawings{
    {"scissors", tool(scissors)}, {"comb", tool(comb)},       {"dryer", dryer},
    {"brush", tool(brush)},       {"powder", tool(powder)},   {"polish", tool(polish)},
    {"mirror", tool(mirror)},     {"bowl", bowl},             {"towel", towel},
    {"oil", oil},                 {"coffee", coffee},         {"cookie", cookie},
    {"magazine", magazine},       {"phone", phone},           {"curlers", curlers},
    {"foam", foam},               {"glass", glass},           {"flower", sign("🌸", 16)},
    {"sun", sign("🌞", 16)},      {"wind", wind},             {"sweat", sign("💦", 14)},
    {"anger", sign("💢", 14)},    {"alarm", sign("❗", 17)},   {"dizzy", sign("💫", 20)},
    {"sleep", sign("💤", 16)},    {"question", sign("❓", 16)}, {"heart", sign("💗", 14)},
    {"sparkle", sign("✨", 14)},  {"note", sign("🎵", 14)},   {"snip", tool(snip)},
    {"cape", cape},               {"locks", locks},           {"shower", shower},
    {"drops", drops},             {"duck", duck},             {"steam", steam},
    {"shades", shades},           {"paint", paint},           {"foils", foils},
    {"bubbles", bubbles}};
// clang-format on

void drawProps(Canvas& canvas) {
  // One pixel at each edge stays empty, otherwise the next prop would be visible when the picture is scaled.
  const Shape cell = box({0.7, 0.7, propSize - 1.4, propSize - 1.4});
  for (int i = 0; i < std::ssize(propNames); ++i)
    canvas.placed({double(i % propsInARow * propPixels), double(i / propsInARow * propPixels)}, detail,
                  [&] { canvas.inside(cell, [&] { drawings.at(propNames[i])(canvas); }); });
}

constexpr int rows = (std::ssize(propNames) + propsInARow - 1) / propsInARow;
constexpr int width = propsInARow * propPixels, height = rows * propPixels;
const Pictures held("Images", {{"props.png", width, height, drawProps}}, Home::server);

}  // namespace
