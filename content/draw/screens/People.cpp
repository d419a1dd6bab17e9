#include "content/draw/screens/People.h"

#include <cmath>
#include <numbers>

using namespace palette;
using namespace shapes;
using people::Hair;
using people::Look;

namespace {

constexpr Edge line{2.5, umber};
constexpr Edge thin{1.5, umber};

/// Small curls, close together.
void curls(Canvas& canvas, const Look& look, const std::vector<Point>& places, double radius) {
  std::vector<Shape> all;
  for (const Point& place : places) all.push_back(circle(place, radius));
  canvas.draw(joined(all), {.edge = line});
  for (const Point& place : places) {
    canvas.draw(circle(place, radius), {.fill = {look.light, look.dark}});
    canvas.placed(place, radius / 16, [&] {
      canvas.draw(path("M -8 4 C -12 -8 4 -13 8 -4 C 10 3 1 7 -2 1"), {.edge = {1.6, look.dark.mixed(umber, 0.25)}});
    });
  }
}

void hairBehind(Canvas& canvas, const Look& look) {
  if (look.hair == Hair::permed) {
    std::vector<Point> places;
    for (int degrees = -22; degrees <= 202; degrees += 16) {
      const double angle = degrees * std::numbers::pi / 180;
      places.push_back({120 + 68 * std::cos(angle), 100 - 66 * std::sin(angle)});
    }
    canvas.draw(circle({120, 96}, 66), {.fill = {look.dark}});
    return curls(canvas, look, places, 20);
  }
  if (look.hair == Hair::cropped) {
    canvas.draw(path("M 50 104 C 40 22 200 22 190 104 C 190 128 184 142 174 148 L 66 148 C 56 142 50 128 50 104 Z"),
                {.fill = {look.dark}, .edge = line});
    return;
  }
  if (look.hair == Hair::buns)
    for (const double x : {64, 176})
      canvas.draw(circle({x, 44}, 27), {.fill = {look.light, look.dark}, .edge = line, .gloss = 4});
  canvas.draw(path("M 44 120 C 34 22 206 22 196 120 C 200 160 206 190 190 214 C 170 226 70 226 50 214 "
                   "C 34 190 40 160 44 120 Z"),
              {.fill = {look.dark}, .edge = line});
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

/// Her left arm, raised to greet, and its hand.
void wave(Canvas& canvas) {
  canvas.draw(path("M 168 226 C 186 232 198 250 204 264 L 210 232 C 212 222 232 224 231 236 L 226 284 "
                   "C 224 300 206 304 196 294 L 170 268 Z"),
              {.fill = {white, lilac}, .edge = line});
  canvas.draw(path("M 207 232 C 204 220 200 214 197 207 C 195 201 202 198 205 203 L 209 210 L 206 190 C 205 183 213 "
                   "182 214 189 "
                   "L 217 205 L 218 185 C 218 178 226 178 226 185 L 226 206 L 231 191 C 233 185 240 187 238 194 "
                   "C 236 206 235 222 230 233 Z"),
              {.fill = {skin}, .edge = {2, umber}});
  canvas.draw(box({205, 228, 28, 9}, 4), {.fill = {white, blush}, .edge = thin});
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
    canvas.draw(path("M " + at(15, 92) + "C " + at(22, 84) + at(34, 84) + at(41, 92)), {.edge = {3.4, look.dark}});
  }
  canvas.draw(path("M 108 177 C 114 181 126 181 132 177"), {.edge = {1.5, fold}});
}

void face(Canvas& canvas, const Look& look) {
  if (look.hair == Hair::cropped)
    for (const double x : {58, 182}) canvas.draw(circle({x, 120}, 11), {.fill = {palette::tan}, .edge = line});
  canvas.draw(path("M 60 104 C 57 154 82 183 120 185 C 158 183 183 154 180 104 C 178 44 62 44 60 104 Z"),
              {.fill = {skin}, .edge = line});
  for (const double x : {78, 162})
    for (const double radius : {6, 9, 12}) canvas.draw(circle({x, 139}, radius), {.fill = {coral.faded(0.13)}});
  canvas.draw(path("M 118 134 C 119 137 121 137 122 134"), {.edge = {1, palette::tan}});
  if (look.isOld) return wrinkles(canvas, look);
  canvas.draw(path("M 82 85 C 88 80 97 80 103 83"), {.edge = {1.6, look.dark}});
  canvas.draw(path("M 158 85 C 152 80 143 80 137 83"), {.edge = {1.6, look.dark}});
}

void hairInFront(Canvas& canvas, const Look& look) {
  const Style hair{.fill = {look.light, look.dark}, .edge = line};
  if (look.hair == Hair::permed)
    return curls(canvas, look, {{62, 88}, {178, 88}, {74, 68}, {166, 68}, {92, 56}, {148, 56}, {111, 62}, {130, 61}},
                 16);
  if (look.hair == Hair::cropped) {
    canvas.draw(path("M 50 106 C 38 50 78 18 126 24 C 172 16 204 56 190 106 C 186 92 180 82 172 76 "
                     "C 150 84 136 74 128 62 C 116 78 86 86 68 78 C 60 84 54 94 50 106 Z"),
                hair);
    canvas.draw(path("M 84 44 C 100 34 138 34 156 44"), {.edge = {3, white.faded(0.3)}});
    return;
  }
  canvas.draw(path("M 52 84 C 42 130 42 176 56 206 C 68 184 60 140 72 84 Z"), hair);
  canvas.draw(path("M 188 84 C 198 130 198 176 184 206 C 172 184 180 140 168 84 Z"), hair);
  canvas.draw(path("M 50 112 C 42 52 84 26 122 26 C 160 26 198 52 190 112 C 184 98 176 86 166 70 "
                   "C 150 84 118 86 96 66 C 86 80 64 88 50 112 Z"),
              hair);
  canvas.draw(path("M 82 49 C 98 39 138 39 154 47"), {.edge = {3, white.faded(0.3)}});
  if (look.hair == Hair::buns) bow(canvas, {164, 49}, pink, rose);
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
  if (look.behind) look.behind(canvas);
  hairBehind(canvas, look);
  canvas.draw(box({106, 176, 28, 44}, 10), {.fill = {palette::tan}, .edge = line});
  (look.clothes ? look.clothes : apron)(canvas);
  face(canvas, look);
  hairInFront(canvas, look);
  if (look.over) look.over(canvas);
  if (look.waves) canvas.placed({-6, 2}, 1, [&] { wave(canvas); });
}

void people::eye(Canvas& canvas, Point centre, double openness) {
  canvas.placed(centre, 1.12, [&] {
    if (openness == 0) {
      canvas.draw(path("M -13 0 C -8 9 8 9 13 0"), {.edge = {2.2, umber}});
      return;
    }
    const Shape ball = tilted(circle({0, 0}, 17), {0, 0}, {0.68, 0}, {0, openness});
    canvas.draw(ball, {.fill = {umber, chestnut, salmon}, .edge = {1, umber}});
    canvas.inside(ball, [&] {
      canvas.draw(circle({-4, -7}, 5), {.fill = {white}});
      canvas.draw(circle({5, 7}, 2.6), {.fill = {white.faded(0.9)}});
    });
    canvas.placed({0, -17 * openness}, 1, [&] {
      canvas.draw(path("M -14 8 C -10 -3 10 -3 14 8"), {.edge = {2.4, umber}});
    });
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
  for (const double x : {17, 73}) eye(canvas, {x, 28}, open[frame]);
}

void people::lookAboutKindly(Canvas& canvas, int frame) {
  constexpr double open[] = {0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.6, 0.4, 0, 0.4, 0.6, 0.6};
  for (const double x : {17, 73}) eye(canvas, {x, 29}, open[frame]);
}

void people::talk(Canvas& canvas, int frame) {
  constexpr double open[] = {0, 0.5, 1, 0.4, 0.8, 0.2, 1, 0.6, 0, 0, 0.4, 0.9, 0.3, 1, 0.5, 0.8, 0.2, 0, 0, 0};
  constexpr Point centre{35, 18};
  if (open[frame] == 0) smile(canvas, centre);
  else canvas.placed(centre, 1, [&] { speak(canvas, open[frame]); });
}

void people::smiling(Canvas& canvas, const Look& look) {
  person(canvas, look);
  for (const double x : {92, 148}) eye(canvas, {x, 112}, 1);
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
