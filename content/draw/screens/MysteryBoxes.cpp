#include "content/draw/screens/Panels.h"

// The boxes with a surprise, as the HUD offers them. Their numbers are those of the table.

namespace {

using namespace palette;
using namespace shapes;

struct Kind {
  const char* holds;
  Color light, dark;
};

constexpr Kind kinds[] = {{"🎓", sky, blue}, {"🪴", mint, teal}, {"👗", pink, rose}};

void present(Canvas& canvas, const Kind& kind, bool isNoble) {
  const std::vector<Color> ribbon = isNoble ? std::vector{butter, gold, amber} : std::vector{white, lilac};
  canvas.draw(box({18, 38, 56, 38}, 6),
              {.fill = {kind.light, kind.dark}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(box({40, 38, 12, 38}), {.fill = ribbon});
  canvas.draw(path("M 46 25 C 26 2 16 22 46 27 C 76 22 66 2 46 25 Z"), {.fill = ribbon, .edge = {2, kind.dark}});
  canvas.draw(box({13, 25, 66, 17}, 6), {.fill = {kind.light, kind.dark}, .edge = {3, white}, .gloss = 3});
  canvas.draw(box({40, 25, 12, 17}), {.fill = ribbon});
  canvas.draw(circle({46, 58}, 14), {.fill = {white, cream}, .edge = {2, isNoble ? gold : kind.dark}});
  canvas.icon(kind.holds, {46, 58}, 21);
}

const Pictures boxes(
    "Mysterybox",
    [] {
      std::vector<Picture> boxes;
      for (const Kind& kind : kinds)
        for (const bool isNoble : {false, true})
          boxes.push_back({"box_" + std::to_string(boxes.size() + 1) + "_small.png", 92, 92, [=](Canvas& canvas) {
                             panels::knob(canvas, {46, 44}, 39, isNoble ? panels::golden : panels::pale);
                             present(canvas, kind, isNoble);
                           }});
      return boxes;
    }(),
    Home::server);

}  // namespace
