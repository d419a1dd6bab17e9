#include <array>
#include <cmath>
#include <numbers>

#include "content/draw/Pictures.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr double circleAround = 2 * std::numbers::pi;
constexpr Point middle{56, 56};

/// The time within a film, from 0 to just below 1.
using Moment = double;

/// A film that the game plays over a customer who has been served.
Picture magic(const std::string& file, int columns, int frames, void (*draw)(Canvas&, Moment)) {
  constexpr int size = 112;
  return film(file, {columns, frames, size, size}, [=](Canvas& canvas, int frame) {
    canvas.inside(box({0, 0, size, size}), [&] { draw(canvas, 1.0 * frame / frames); });
  });
}

/// The size of something that grows and shrinks again. `age` goes from 0 to 1.
double bloom(double age) { return std::sin(std::numbers::pi * age); }

/// Returns a number from 0 to 1 for the place or the time of the `i`th thing. The numbers are spread so that the
/// things never form a row.
double scattered(int i) { return std::fmod(i * 0.618, 1); }

void glint(Canvas& canvas, Point at, double radius, Color glow) {
  if (radius < 1) return;
  canvas.draw(sparkle(at, radius), {.fill = {white}, .edge = {1, glow}, .shadow = {radius / 2, glow}});
}

constexpr std::array glows{gold, rose, violet};

/// A band of stars that winds upwards around the hair.
void ascent(Canvas& canvas, Moment now) {
  for (int i = 0; i < 12; ++i) {
    const double age = now * 1.4 - i * 0.035;
    if (age <= 0 || age >= 1) continue;
    const double angle = age * 2 * circleAround;
    const bool isBehind = std::sin(angle) < 0;
    glint(canvas, {middle.x + 36 * std::cos(angle), middle.y + 36 - 72 * age + 10 * std::sin(angle)},
          (12 - i * 0.8) * (isBehind ? 0.5 : 1), glows[0]);
  }
}

void burst(Canvas& canvas, Moment now) {
  for (int i = 0; i < 10; ++i) {
    const double angle = circleAround * i / 10, away = 16 + 32 * std::sqrt(now);
    glint(canvas, {middle.x + away * std::cos(angle), middle.y + away * std::sin(angle)},
          (i % 2 ? 9 : 13) * bloom(0.15 + now * 0.85), glows[i % 3]);
  }
}

/// The last sparkles on the hair.
void shine(Canvas& canvas, Moment now) {
  glint(canvas, {72, 32}, 24 * bloom(now), glows[0]);
  glint(canvas, {36, 44}, 12 * bloom(std::fmod(now + 0.7, 1)), glows[1]);
}

void twinkle(Canvas& canvas, Moment now) {
  constexpr std::array<Point, 7> places{{{20, 40}, {92, 62}, {44, 18}, {84, 24}, {16, 80}, {66, 92}, {98, 94}}};
  for (int i = 0; i < 7; ++i)
    glint(canvas, places[i], (i % 2 ? 10 : 14) * bloom(std::fmod(now + scattered(i), 1)), glows[i % 3]);
}

void flower(Canvas& canvas, Point at, double radius, double degrees, Color light, Color dark) {
  if (radius < 1.5) return;
  std::vector<Shape> petals;
  for (int i = 0; i < 5; ++i) {
    const double angle = circleAround * (i / 5.0 + degrees / 360);
    petals.push_back(
        circle({at.x + radius * 0.6 * std::cos(angle), at.y + radius * 0.6 * std::sin(angle)}, radius * 0.45));
  }
  canvas.draw(joined(std::move(petals)), {.fill = {light, dark}, .edge = {1.5, plum}});
  canvas.draw(circle(at, radius * 0.32), {.fill = {butter, gold}});
}

/// Flowers that rise on both sides, so that they don't hide the face.
void flowers(Canvas& canvas, Moment now, int count, Color light, Color dark) {
  for (int i = 0; i < count; ++i) {
    const double age = std::fmod(now + scattered(i), 1), aside = 26 + i * 2.0;
    flower(canvas, {middle.x + (i % 2 ? aside : -aside) + 5 * std::sin(age * circleAround), 100 - 88 * age},
           (i % 2 ? 10 : 13) * bloom(age), age * 144, light, dark);
  }
}

void footCare(Canvas& canvas, Moment now) { flowers(canvas, now, 6, white, pink); }

void bath(Canvas& canvas, Moment now) {
  for (int i = 0; i < 5; ++i) {
    const double age = std::fmod(now + scattered(i + 3), 1), radius = 7 * bloom(age);
    if (radius > 1)
      canvas.draw(circle({middle.x + (i % 2 ? 1 : -1) * (24 + i * 5.0), 96 - 80 * age}, radius),
                  {.fill = {white, ice}, .edge = {1.5, blue}});
  }
  flowers(canvas, now, 5, pink, rose);
}

const Pictures films("UI_Resources",
                     {magic("hairTR_1.png", 8, 15, ascent), magic("hairTR_2.png", 6, 11, burst),
                      magic("hairTR_3.png", 8, 8, shine), magic("msgTwinkle.png", 7, 7, twinkle),
                      magic("flower_fspa.png", 8, 16, footCare), magic("flower_spa.png", 8, 16, bath)});

}  // namespace
