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

void apron(Canvas& canvas) {
  canvas.draw(path("M 120 208 C 152 208 174 214 179 246 L 182 336 L 58 336 L 61 246 C 66 214 88 208 120 208 Z"),
              {.fill = {white, lilac}, .edge = line});
  canvas.draw(path("M 80 212 L 92 209 L 96 250 L 144 250 L 148 209 L 160 212 L 162 340 L 78 340 Z"),
              {.fill = {pink, rose}, .edge = thin});
  canvas.draw(box({88, 290, 64, 60}, 6), {.fill = {pink, rose}, .edge = {1, white.faded(0.7)}});
  canvas.icon("✂️", {106, 284}, 32, {.degrees = -24, .edge = {1.5}});
  canvas.icon("💄", {136, 282}, 30, {.degrees = 12, .edge = {1.5}});
  canvas.draw(polygon({{120, 208}, {92, 204}, {98, 236}}), {.fill = {white}, .edge = thin});
  canvas.draw(polygon({{120, 208}, {148, 204}, {142, 236}}), {.fill = {white}, .edge = thin});
  bow(canvas, {120, 222}, butter, gold);
}

/// Her left arm, raised to greet. Its hand stays close to her hair, for what she says often begins beside it.
void wave(Canvas& canvas) {
  canvas.draw(path("M 168 226 C 182 231 190 244 195 258 L 191 234 C 191 223 212 222 213 235 L 219 282 "
                   "C 219 299 203 304 193 294 L 170 268 Z"),
              {.fill = {white, lilac}, .edge = line});
  canvas.draw(path("M 166 231 L 180 239 L 189 262 L 179 274 L 167 262 Z"),
              {.fill = {white.mixed(lilac, 0.2), white.mixed(lilac, 0.45)}});  // no seam
  canvas.placed({-18, 0}, 1, [&] {
    canvas.draw(
        path("M 207 232 C 204 220 200 214 197 207 C 195 201 202 198 205 203 L 209 210 L 206 190 C 205 183 213 "
             "182 214 189 L 217 205 L 218 185 C 218 178 226 178 226 185 L 226 206 L 231 191 C 233 185 240 187 "
             "238 194 C 236 206 235 222 230 233 Z"),
        {.fill = {skin}, .edge = {2, umber}});
    canvas.draw(box({205, 228, 28, 9}, 4), {.fill = {white, blush}, .edge = thin});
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
  canvas.draw(path("M 108 177 C 114 181 126 181 132 177"), {.edge = {1.5, fold}});
}

void face(Canvas& canvas, const Look& look) {
  for (const double x : {60, 180}) canvas.draw(circle({x, 120}, 11), {.fill = {palette::tan}, .edge = line});
  const Shape head = path("M 60 104 C 56 150 86 177 120 178 C 154 177 184 150 180 104 C 178 44 62 44 60 104 Z");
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

void people::person(Canvas& canvas, const Look& look) {
  constexpr double bodySize = 1.06;
  constexpr Point body{120 * (1 - bodySize), -22};
  if (look.behind) look.behind(canvas);
  if (!hairOf(look).isMans) drawHair(canvas, look, dolls::views);
  canvas.draw(box({107, 170, 26, 44}, 10), {.fill = {palette::tan}, .edge = line});
  canvas.placed(body, bodySize, [&] { (look.clothes ? look.clothes : apron)(canvas); });
  face(canvas, look);
  drawHair(canvas, look, dolls::front);
  if (look.over) look.over(canvas);
  if (look.waves) canvas.placed({body.x - 6, body.y + 2}, bodySize, [&] { wave(canvas); });
}

void people::eye(Canvas& canvas, Point centre, double openness) {
  canvas.placed(centre, 1.28, [&] {
    if (openness == 0) {
      canvas.draw(path("M -10.5 2 C -6 10 6 10 10.5 2"), {.edge = {2.2, umber}});
      return;
    }
    const Shape ball = tilted(circle({0, 0}, 17), {0, 0}, {0.68, 0}, {0, openness});
    canvas.draw(ball, {.fill = {umber, chestnut, salmon, peach}, .edge = {1, umber}});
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
  canvas.draw(path("M " + x(62) + "262 L " + x(78) + "296 C " + x(76) + "314 " + x(60) + "316 " + x(52) + "308 L " +
                   x(46) + "290 Z"),
              {.fill = {white, lilac}, .edge = {2.5, umber}});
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
  constexpr Point centre{35, 18};
  if (open[frame] == 0) smile(canvas, centre);
  else canvas.placed(centre, 1, [&] { speak(canvas, open[frame]); });
}

void people::smiling(Canvas& canvas, const Look& look) {
  person(canvas, look);
  for (const double x : {93, 147}) eye(canvas, {x, 112}, 1);
  smile(canvas, {120, 154});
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
