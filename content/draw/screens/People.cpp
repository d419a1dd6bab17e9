#include "content/draw/screens/People.h"

#include <algorithm>

#include "content/draw/dolls/Cells.h"

using namespace palette;
using namespace shapes;
using dolls::outline;
using people::Look;

namespace {

constexpr Edge line{3, umber};
constexpr Edge thin{1.8, umber};

const dolls::HairLook& hairOf(const Look& look) {
  return *std::ranges::find(dolls::hairLooks(), look.hair, &dolls::HairLook::type);
}

/// From a doll's head, whose neck is its origin.
void drawHair(Canvas& canvas, const Look& look, int frame) {
  canvas.placed({120, 177.5}, 3.64, [&] { dolls::draw(canvas, hairOf(look), dolls::hair, frame); });
}

void bow(Canvas& canvas, Point centre, Color light, Color dark) {
  canvas.placed(centre, 1, [&] {
    canvas.draw(path("M 0 0 C -20 -16 -25 -8 -23 0 C -25 8 -20 16 0 0 C 20 16 25 8 23 0 C 25 -8 20 -16 0 0 Z"),
                {.fill = {light, dark}, .edge = thin, .gloss = 2});
    canvas.draw(circle({0, 0}, 5), {.fill = {butter, gold}, .edge = thin});
  });
}

/// What an arm wears, along `bone`.
void sleeve(Canvas& canvas, const Shape& bone) {
  constexpr double half = 12;
  canvas.draw(bone, {.edge = {half + line.width, umber}});
  canvas.draw(bone, {.edge = {half, white.mixed(lilac, 0.3)}});
}

/// `waves` with her left arm, which the apron holds at the shoulder.
void apron(Canvas& canvas, bool waves) {
  canvas.draw(people::torso(), {.fill = {white, lilac}, .edge = line});
  if (waves) sleeve(canvas, path("M 161 239 C 176 264 207 300 203 246"));
  canvas.draw(path("M 84 213 L 94 210 L 97 246 L 143 246 L 146 210 L 156 213 L 161 380 L 79 380 Z"),
              {.fill = {pink, rose}, .edge = thin});
  canvas.draw(box({90, 284, 60, 60}, 10), {.fill = {pink, rose}, .edge = {1, white.faded(0.7)}});
  canvas.icon("✂️", {107, 268}, 29, {.degrees = -24, .edge = {1.5}});
  canvas.icon("💄", {135, 267}, 27, {.degrees = 12, .edge = {1.5}});
  canvas.draw(polygon({{120, 208}, {92, 204}, {98, 236}}), {.fill = {white}, .edge = thin});
  canvas.draw(polygon({{120, 208}, {148, 204}, {142, 236}}), {.fill = {white}, .edge = thin});
  bow(canvas, {120, 222}, butter, gold);
}

/// Stays close to her hair, for what she says often begins beside it.
void wavingHand(Canvas& canvas) {
  canvas.placed({-18, 4}, 1, [&] {
    canvas.draw(
        path("M 207 232 C 204 220 200 214 197 207 C 195 201 202 198 205 203 L 209 210 L 206 190 C 205 183 213 "
             "182 214 189 L 217 205 L 218 185 C 218 178 226 178 226 185 L 226 206 L 231 191 C 233 185 240 187 "
             "238 194 C 236 206 235 222 230 233 Z"),
        {.fill = {skin}, .edge = {2, umber}});
    canvas.draw(box({204, 228, 30, 11}, 5), {.fill = {white, blush}, .edge = thin});
  });
}

/// Of somebody who has laughed for many years.
void wrinkles(Canvas& canvas, const Look& look) {
  constexpr Color fold{0xd98f78};
  for (const double side : {-1.0, 1.0}) {
    const auto at = [side](double x, double y) {
      return std::to_string(120 + side * x) + " " + std::to_string(y) + " ";
    };
    canvas.draw(path("M " + at(15, 136) + "C " + at(24, 143) + at(28, 152) + at(25, 163)), {.edge = {1.8, fold}});
    canvas.draw(path("M " + at(19, 129) + "C " + at(25, 133) + at(33, 133) + at(38, 129)), {.edge = {1.4, fold}});
    for (const double y : {109.0, 116.0, 123.0})
      canvas.draw(path("M " + at(46, 115 + (y - 116) * 0.4) + "L " + at(55, y)), {.edge = {1.4, fold}});
    canvas.draw(path("M " + at(15, 92) + "C " + at(22, 84) + at(34, 84) + at(41, 92)),
                {.edge = {3.4, hairOf(look).tint.back()}});
  }
  canvas.draw(path("M 109 169 C 114 172 126 172 131 169"), {.edge = {1.5, fold}});
}

void face(Canvas& canvas, const Look& look) {
  for (const double x : {60, 180}) canvas.draw(circle({x, 120}, 11), {.fill = {palette::tan}, .edge = line});
  const Shape head = path("M 60 106 C 55 152 84 174 120 174 C 156 174 185 152 180 106 C 178 44 62 44 60 106 Z");
  canvas.draw(head, {.fill = {skin}, .edge = line});
  // The hair's shade
  canvas.inside(head, [&] { canvas.draw(box({50, 50, 140, 56}), {.fill = {palette::tan, palette::tan.faded(0)}}); });
  for (const double x : {78, 162})
    for (const double radius : {6, 9, 12}) canvas.draw(circle({x, 139}, radius), {.fill = {coral.faded(0.13)}});
  canvas.draw(path("M 118 134 C 119 137 121 137 122 134"), {.edge = {1, palette::tan}});
  if (look.isOld) return wrinkles(canvas, look);
  canvas.draw(path("M 80 86 C 85 81 91 80 97 82"), {.edge = {1.6, hairOf(look).tint.back()}});
  canvas.draw(path("M 160 86 C 155 81 149 80 143 82"), {.edge = {1.6, hairOf(look).tint.back()}});
}

void speak(Canvas& canvas, double open) {
  const double depth = 6 + 14 * open;
  const Shape lips = [=](cairo_t* cairo) {
    cairo_move_to(cairo, -11, -3);
    cairo_curve_to(cairo, -5, 0, 5, 0, 11, -3);
    cairo_curve_to(cairo, 9, depth, -9, depth, -11, -3);
    cairo_close_path(cairo);
  };
  canvas.draw(lips, {.fill = {Color{0xb03a50}}, .edge = {1.6, umber}});
  canvas.inside(lips, [&] { canvas.draw(circle({0, depth + 1}, 8), {.fill = {salmon}}); });
}

}  // namespace

Shape people::torso() {
  return path("M 120 208 C 146 208 165 213 170 244 L 178 380 L 62 380 L 70 244 C 75 213 94 208 120 208 Z");
}

void people::arms(Canvas& canvas) {
  canvas.draw(path("M 89 262 L 82 380"), {.edge = {1.2, umber}});
  canvas.draw(path("M 151 262 L 158 380"), {.edge = {1.2, umber}});
}

void people::person(Canvas& canvas, const Look& look) {
  // As with dolls, the shoulders are narrower than the head, and close below it.
  constexpr double bodySize = 0.94;
  constexpr Point body{120 * (1 - bodySize), -12};
  if (look.behind) look.behind(canvas);
  if (!hairOf(look).isMans) drawHair(canvas, look, dolls::views);
  canvas.draw(box({108, 165, 24, 40}, 10), {.fill = {palette::tan}, .edge = line});
  canvas.placed(body, bodySize, [&] {
    if (look.clothes) look.clothes(canvas);
    else apron(canvas, look.waves);
  });
  face(canvas, look);
  drawHair(canvas, look, dolls::front);
  if (look.over) look.over(canvas);
  if (look.waves) canvas.placed(body, bodySize, [&] { wavingHand(canvas); });
}

void people::eye(Canvas& canvas, Point centre, double openness) {
  canvas.placed(centre, 1.28, [&] {
    if (openness == 0) {
      canvas.draw(path("M -10.5 2 C -6 10 6 10 10.5 2"), {.edge = {2.2, umber}});
      return;
    }
    const Shape ball = tilted(circle({0, 0}, 17), {0, 0}, {0.72, 0}, {0, openness});
    canvas.draw(ball, {.fill = {umber, Color{0x7a4034}, Color{0xb9684c}, salmon}, .edge = {1.2, umber}});
    canvas.inside(ball, [&] {
      canvas.draw(tilted(circle({0, 0}, 8), {0, -1}, {0.72, 0}, {0, openness}), {.fill = {umber, chestnut}});
      canvas.draw(circle({-4, -7 * openness}, 5), {.fill = {white}});
      canvas.draw(circle({4.5, 7 * openness}, 2.8), {.fill = {white.faded(0.9)}});
    });
    canvas.draw(outline("M", -11, 8 - 17 * openness, "C -8", -2.5 - 17 * openness, "8", -2.5 - 17 * openness, "11",
                        8 - 17 * openness),
                {.edge = {2.6, umber}});
  });
}

void people::holdingArm(Canvas& canvas, double side) {
  const auto x = [side](double from) { return std::to_string(120 + side * from) + " "; };
  sleeve(canvas, path("M " + x(44) + "234 C " + x(62) + "262 " + x(72) + "300 " + x(50) + "296"));
  canvas.draw(path("M " + x(58) + "292 C " + x(56) + "280 " + x(40) + "278 " + x(36) + "286 C " + x(32) + "296 " +
                   x(40) + "308 " + x(52) + "306 Z"),
              {.fill = {skin}, .edge = {2, umber}});
}

void people::smile(Canvas& canvas, Point centre) {
  canvas.placed(centre, 1, [&] { canvas.draw(path("M -12 -2 C -7 7 7 7 12 -2"), {.edge = {1.8, umber}}); });
}

void people::lookAbout(Canvas& canvas, int frame) {
  constexpr double open[] = {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0.55, 0, 0.55, 1, 1};
  for (const double x : {18, 72}) eye(canvas, {x, 28}, open[frame]);
}

void people::lookAboutKindly(Canvas& canvas, int frame) {
  constexpr double open[] = {0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.4, 0, 0.4, 0.6, 0.6};
  for (const double x : {18, 72}) eye(canvas, {x, 29}, open[frame]);
}

void people::talk(Canvas& canvas, int frame) {
  constexpr double open[] = {0, 0.5, 1, 0.4, 0.8, 0.2, 1, 0.6, 0, 0, 0.4, 0.9, 0.3, 1, 0.5, 0.8, 0.2, 0, 0, 0};
  constexpr Point centre{35, 15};
  if (open[frame] == 0) smile(canvas, centre);
  else canvas.placed(centre, 1, [&] { speak(canvas, open[frame]); });
}

void people::smiling(Canvas& canvas, const Look& look) {
  person(canvas, look);
  for (const double x : {93, 147}) eye(canvas, {x, 112}, 1);
  smile(canvas, {120, 150});
}

namespace {

/// From a person's 240 x 330 units to the size of a portrait.
constexpr double portraitScale = 4 / 3.0;

std::function<void(Canvas&, int)> enlarged(void (*draw)(Canvas&, int)) {
  return [draw](Canvas& canvas, int frame) { canvas.placed({0, 0}, portraitScale, [&] { draw(canvas, frame); }); };
}

std::vector<Picture> moving(const std::string& name, const std::function<void(Canvas&)>& draw,
                            void (*eyes)(Canvas&, int)) {
  return {people::stillPortrait(name, draw), film(name + "_eye-hd.png", {3, 15, 134, 75}, enlarged(eyes)),
          film(name + "_Mouth-hd.png", {4, 20, 80, 54}, enlarged(people::talk))};
}

}  // namespace

Picture people::stillPortrait(const std::string& name, const std::function<void(Canvas&)>& draw) {
  return {name + ".png", 320, 440, [=](Canvas& canvas) {
            canvas.placed({0, 0}, portraitScale, [&] { draw(canvas); });
          }};
}

std::vector<Picture> people::portrait(const std::string& name, const std::function<void(Canvas&)>& draw) {
  return moving(name, draw, lookAbout);
}

std::vector<Picture> people::portrait(const std::string& name, const Look& look) {
  return moving(
      name, [=](Canvas& canvas) { person(canvas, look); }, look.isOld ? lookAboutKindly : lookAbout);
}
