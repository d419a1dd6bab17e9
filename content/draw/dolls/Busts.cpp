#include "content/draw/dolls/Busts.h"

using namespace dolls;

namespace {

void drawArm(Canvas& canvas, const Bust& bust, double side) {
  constexpr double shoulder = 8, lean = 0.16;
  const Point joint{side * shoulder, bones::spine - bones::shoulders};
  canvas.tilted(joint, {1, lean * side}, {-lean * side, 1}, [&] {
    showPart(canvas, upperArm, bust.body, 0);
    if (bust.top) showPart(canvas, upperArm, bust.top, 0);
  });
}

}  // namespace

void dolls::drawBust(Canvas& canvas, const Bust& bust, const std::function<void()>& painted) {
  if (bust.body == woman) showPart(canvas, hair, bust.hair, views + front);
  for (const double side : {-1, 1}) drawArm(canvas, bust, side);
  canvas.placed({0, bones::spine}, 1, [&] {
    showPart(canvas, chest, bust.body, front);
    if (bust.top) showPart(canvas, chest, bust.top, front);
  });
  showPart(canvas, head, bust.body, front);
  if (painted) painted();
  showPart(canvas, mouth, bust.face, bust.mood);
  showPart(canvas, face, bust.face, bust.mood);
  showPart(canvas, hair, bust.hair, front);
}
