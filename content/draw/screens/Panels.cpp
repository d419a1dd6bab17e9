#include "content/draw/screens/Panels.h"

using namespace palette;
using namespace shapes;

namespace {

Box inset(Box frame, double by) { return {frame.x + by, frame.y + by, frame.width - 2 * by, frame.height - 2 * by}; }

/// Cloth with a scalloped hem in two colours.
void awning(Canvas& canvas, Box cloth) {
  const int scallops = static_cast<int>(cloth.width / 40) | 1;
  const double width = cloth.width / scallops;
  const double hem = cloth.y + cloth.height;
  const auto scallop = [&](int i) { return box({cloth.x + i * width, hem - 14, width, 22}, 10); };
  std::vector<Shape> outline{box(cloth)};
  for (int i = 0; i < scallops; ++i) outline.push_back(scallop(i));
  canvas.draw(joined(outline), {.shadow = {6, plum.faded(0.35), 3}});
  for (int i = 0; i < scallops; ++i) canvas.draw(scallop(i), {.fill = {i % 2 ? white : pink}});
  canvas.draw(box(cloth), {.fill = {pink, rose, rose}});
}

}  // namespace

void panels::window(Canvas& canvas, Box frame, double band) {
  canvas.draw(box(inset(frame, 2), 24),
              {.fill = {white, blush}, .edge = {2, plum}, .shadow = {.blur = 6, .drop = 2}});
  const Box inner = inset(frame, 7);
  canvas.inside(box(inner, 19), [&] {
    canvas.draw(box(inner), {.fill = {cream, peach}});
    awning(canvas, {inner.x, inner.y, inner.width, band - 7});
  });
}

void panels::card(Canvas& canvas, Box frame) {
  canvas.draw(box(inset(frame, 2), 16), {.fill = {white, cream}, .edge = {2, Color{0xf7d3b0}}});
}

void panels::letter(Canvas& canvas, Box frame) {
  card(canvas, frame);
  const double left = frame.x, right = frame.x + frame.width, bottom = frame.y + frame.height;
  canvas.inside(box({left + 3, frame.y + 3, frame.width - 6, frame.height - 6}, 15), [&] {
    constexpr struct {
      double aside, above, radius;
      Color color;
    } blossoms[] = {
        {12, 8, 21, pink}, {46, 4, 15, butter}, {14, 44, 14, lavender}, {74, 8, 9, pink}, {38, 32, 8, mint}};
    for (const double side : {-1.0, 1.0})
      for (const auto& [wide, high, large, color] : blossoms) {
        constexpr double small = 0.62;  // the scale of the flowers; text begins right beside them
        const double aside = wide * small, above = high * small, radius = large * small;
        const Point centre{side < 0 ? left + aside : right - aside, bottom - above};
        for (int petal = 0; petal < 5; ++petal)
          canvas.draw(
              turned(circle({centre.x, centre.y - radius * 0.55}, radius * 0.45), centre, petal * 72 + side * 14),
              {.fill = {color.mixed(white, 0.45)}});
        canvas.draw(circle(centre, radius * 0.3), {.fill = {white}});
      }
    for (const Point at : {Point{left + 26, frame.y + 28}, {right - 26, frame.y + 28}})
      canvas.draw(sparkle(at, 11), {.fill = {butter}});
  });
}

void panels::key(Canvas& canvas, Box frame, const Tone& tone) {
  const Box base = inset(frame, 4);
  const Box top{base.x, base.y, base.width, base.height - 5};
  const double radius = top.height * 0.42;
  canvas.draw(box(base, radius), {.fill = {tone.base}, .edge = {2, white}, .shadow = {.blur = 4, .drop = 1}});
  canvas.draw(box(top, radius), {.fill = {tone.top, tone.bottom}, .gloss = 3});
}

void panels::knob(Canvas& canvas, Point centre, double radius, const Tone& tone) {
  canvas.draw(circle(centre, radius),
              {.fill = {tone.base}, .edge = {radius * 0.08, white}, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(circle({centre.x, centre.y - radius * 0.04}, radius * 0.93),
              {.fill = {tone.top, tone.bottom}, .gloss = radius * 0.1});
}

void panels::strip(Canvas& canvas, Box frame) {
  canvas.draw(box(inset(frame, 2), 18), {.fill = {plum, violet}, .edge = {2, white}});
}

void panels::title(Canvas& canvas, const std::string& words, double size, Point centre) {
  const Shape letters = lettering(words, size, centre);
  canvas.draw(letters, {.fill = {white}, .shadow = {2, plum.faded(0.7), 2}});
}

void panels::caption(Canvas& canvas, const std::string& words, double size, Point centre, Color color) {
  canvas.draw(lettering(words, size, centre), {.fill = {color}});
}

Picture panels::keyPicture(const std::string& file, int width, int height, const Tone& tone,
                           const std::string& words) {
  return {file, width, height, [=](Canvas& canvas) {
            key(canvas, {0, 0, double(width), double(height)}, tone);
            if (!words.empty()) caption(canvas, words, 22, {width / 2.0, height / 2.0 - 2});
          }};
}

Picture panels::knobPicture(const std::string& file, int size, const std::string& sign, const Tone& tone) {
  return {file, size, size, [=](Canvas& canvas) {
            const Point centre{size / 2.0, size / 2.0 - 2};
            knob(canvas, centre, size * 0.43, tone);
            canvas.icon(sign, centre, size * 0.5, {.edge = {size * 0.028}});
          }};
}

Picture panels::titlePicture(const std::string& file, int width, int height, const std::string& words) {
  return {file, width, height, [=](Canvas& canvas) {
            title(canvas, words, height * 0.82, {width / 2.0, height / 2.0});
          }};
}
