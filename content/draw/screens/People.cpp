#include "content/draw/screens/People.h"

#include <algorithm>

#include "content/draw/dolls/Cells.h"

using namespace palette;
using namespace shapes;
using people::Look;

namespace {

constexpr Edge line{3, umber};
constexpr Edge thin{1.8, umber};

const dolls::HairLook& hairOf(const Look& look) {
  return *std::ranges::find(dolls::hairLooks(), look.hair, &dolls::HairLook::type);
}

const dolls::FaceLook& faceOf(const Look& look) {
  return *std::ranges::find(dolls::faceLooks(), look.face, &dolls::FaceLook::type);
}

// Faces and hair are those of the dolls. This is where the neck, which is the origin of a doll's head, has to be.
constexpr Point neck{120, 177.5};
constexpr double dollScale = 3.64, eyesApart = 28;

void drawHair(Canvas& canvas, const Look& look, int frame) {
  canvas.placed(neck, dollScale, [&] { dolls::draw(canvas, hairOf(look), dolls::hair, frame); });
}

void bow(Canvas& canvas, Point centre, Color light, Color dark) {
  canvas.placed(centre, 1, [&] {
    canvas.draw(path("M 0 0 C -20 -16 -25 -8 -23 0 C -25 8 -20 16 0 0 C 20 16 25 8 23 0 C 25 -8 20 -16 0 0 Z"),
                {.fill = {light, dark}, .edge = thin, .gloss = 2});
    canvas.draw(circle({0, 0}, 5), {.fill = {butter, gold}, .edge = thin});
  });
}

/// A sleeve along the line `bone`.
void sleeve(Canvas& canvas, const Shape& bone) {
  constexpr double half = 12;
  canvas.draw(bone, {.edge = {half + line.width, umber}});
  canvas.draw(bone, {.edge = {half, white.mixed(lilac, 0.3)}});
}

/// A shirt with the apron of the shop. If `waves` is true, the left arm is raised. The apron covers the end of its
/// sleeve at the shoulder.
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

/// The hand is close to the hair, because the balloon with the person's text often begins right beside it.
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

void wrinkles(Canvas& canvas) {
  constexpr Color fold{0xd98f78};
  for (const double side : {-1.0, 1.0}) {
    const auto at = [side](double x, double y) {
      return std::to_string(120 + side * x) + " " + std::to_string(y) + " ";
    };
    canvas.draw(path("M " + at(15, 136) + "C " + at(24, 143) + at(28, 152) + at(25, 163)), {.edge = {1.8, fold}});
    canvas.draw(path("M " + at(19, 129) + "C " + at(25, 133) + at(33, 133) + at(38, 129)), {.edge = {1.4, fold}});
    for (const double y : {109.0, 116.0, 123.0})
      canvas.draw(path("M " + at(46, 115 + (y - 116) * 0.4) + "L " + at(55, y)), {.edge = {1.4, fold}});
  }
  canvas.draw(path("M 109 169 C 114 172 126 172 131 169"), {.edge = {1.5, fold}});
}

void face(Canvas& canvas, const Look& look) {
  for (const double x : {60, 180}) canvas.draw(circle({x, 120}, 11), {.fill = {palette::tan}, .edge = line});
  const Shape head = path("M 60 106 C 55 152 84 174 120 174 C 156 174 185 152 180 106 C 178 44 62 44 60 106 Z");
  canvas.draw(head, {.fill = {skin}, .edge = line});
  // The shadow of the hair
  canvas.inside(head, [&] { canvas.draw(box({50, 50, 140, 56}), {.fill = {palette::tan, palette::tan.faded(0)}}); });
  canvas.placed(neck, dollScale, [&] { dolls::drawFeatures(canvas, faceOf(look), hairOf(look).tint.back()); });
  if (look.isOld) wrinkles(canvas);
}

void speak(Canvas& canvas, Color lip, double open) {
  const double depth = 6 + 14 * open;
  const Shape lips = [=](cairo_t* cairo) {
    cairo_move_to(cairo, -11, -3);
    cairo_curve_to(cairo, -5, 0, 5, 0, 11, -3);
    cairo_curve_to(cairo, 9, depth, -9, depth, -11, -3);
    cairo_close_path(cairo);
  };
  canvas.draw(lips, {.fill = {Color{0xb03a50}}, .edge = {1.8, dolls::shaded(lip, 0.5)}});
  canvas.inside(lips, [&] { canvas.draw(circle({0, depth + 1}, 8), {.fill = {salmon}}); });
}

}  // namespace

Shape people::torso() {
  return path(
      "M 120 208 C 144 208 161 211 168 232 C 176 258 184 306 184 380 L 56 380 C 56 306 64 258 72 232 "
      "C 79 211 96 208 120 208 Z");
}

void people::arms(Canvas& canvas) {
  canvas.draw(path("M 88 256 C 91 290 90 330 86 380"), {.edge = {1.5, umber}});
  canvas.draw(path("M 152 256 C 149 290 150 330 154 380"), {.edge = {1.5, umber}});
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

void people::eyes(Canvas& canvas, Point middle, double openness, const Look& look) {
  constexpr double size = 1.14 * dollScale;
  for (const double side : {-1.0, 1.0})
    canvas.placed({middle.x + side * eyesApart, middle.y}, size,
                  [&] { dolls::drawEye(canvas, faceOf(look), openness, side); });
}

void people::holdingArm(Canvas& canvas, double side) {
  const auto x = [side](double from) { return std::to_string(120 + side * from) + " "; };
  sleeve(canvas, path("M " + x(44) + "234 C " + x(62) + "262 " + x(72) + "300 " + x(50) + "296"));
  canvas.draw(path("M " + x(58) + "292 C " + x(56) + "280 " + x(40) + "278 " + x(36) + "286 C " + x(32) + "296 " +
                   x(40) + "308 " + x(52) + "306 Z"),
              {.fill = {skin}, .edge = {2, umber}});
}

void people::smile(Canvas& canvas, Point centre, const Look& look) {
  canvas.placed(centre, 1, [&] {
    canvas.draw(path("M -12 -2 C -7 7 7 7 12 -2"), {.edge = {2.2, dolls::shaded(faceOf(look).lips, 0.6)}});
  });
}

void people::lookAbout(Canvas& canvas, const Look& look, int frame) {
  constexpr double open[] = {1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0.55, 0, 0.55, 1, 1};
  // Old people don't open their eyes as wide.
  eyes(canvas, {57, 28}, open[frame] * (look.isOld ? 0.78 : 1), look);
}

void people::talk(Canvas& canvas, const Look& look, int frame) {
  constexpr double open[] = {0, 0.5, 1, 0.4, 0.8, 0.2, 1, 0.6, 0, 0, 0.4, 0.9, 0.3, 1, 0.5, 0.8, 0.2, 0, 0, 0};
  constexpr Point centre{35, 15};
  if (open[frame] == 0) smile(canvas, centre, look);
  else canvas.placed(centre, 1, [&] { speak(canvas, faceOf(look).lips, open[frame]); });
}

void people::smiling(Canvas& canvas, const Look& look) {
  person(canvas, look);
  eyes(canvas, {120, 112}, look.isOld ? 0.78 : 1, look);
  constexpr Point mouth{120, 150};
  // People who wave also say hello, so their mouths are open
  if (look.waves) canvas.placed(mouth, 1, [&] { speak(canvas, faceOf(look).lips, 0.7); });
  else smile(canvas, mouth, look);
}

namespace {

/// From a person's 240 x 330 units to the size of a portrait.
constexpr double portraitScale = 4 / 3.0;

std::function<void(Canvas&, int)> enlarged(void (*draw)(Canvas&, const Look&, int), const Look& look) {
  return [=](Canvas& canvas, int frame) { canvas.placed({0, 0}, portraitScale, [&] { draw(canvas, look, frame); }); };
}

}  // namespace

Picture people::stillPortrait(const std::string& name, const std::function<void(Canvas&)>& draw) {
  return {name + ".png", 320, 440, [=](Canvas& canvas) {
            canvas.placed({0, 0}, portraitScale, [&] { draw(canvas); });
          }};
}

std::vector<Picture> people::portrait(const std::string& name, const Look& look,
                                      const std::function<void(Canvas&, const Look&)>& draw) {
  return {stillPortrait(name, [=](Canvas& canvas) { draw(canvas, look); }),
          film(name + "_eye-hd.png", {3, 15, 165, 75}, enlarged(lookAbout, look)),
          film(name + "_Mouth-hd.png", {4, 20, 80, 54}, enlarged(talk, look))};
}
