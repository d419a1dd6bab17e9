#include "content/draw/Canvas.h"
#include "content/draw/Emblem.h"

// The font's candle has a soft glow, through which the line around its pictures would show like soot.
namespace {

using namespace palette;
using namespace shapes;

void candle(Canvas& canvas) {
  const Edge line{3.5, umber};
  canvas.draw(box({40, 58, 48, 66}, 10), {.fill = {white, cream, butter}, .edge = line});
  canvas.draw(path("M 43 66 C 43 84 53 84 54 74 C 55 66 62 68 62 78 C 62 94 74 94 74 80 C 74 70 84 74 85 66 Z"),
              {.fill = {white}});
  canvas.draw(path("M 64 60 L 64 44"), {.edge = {4, umber}});
  canvas.draw(path("M 65 4 C 84 24 84 48 64 48 C 44 48 46 26 65 4 Z"), {.fill = {butter, gold, amber}, .edge = line});
  canvas.draw(path("M 65 24 C 74 34 72 44 64 44 C 56 44 56 34 65 24 Z"), {.fill = {cream}});
}

const Emblem emblem("🕯️", candle);

}  // namespace
