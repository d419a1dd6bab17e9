#include "src/ui/EdgedLabel.h"

void EdgedLabel::draw(Canvas& canvas, const Transform& toWindow) {
  constexpr Color plum{82, 26, 100};
  constexpr float edge = 0.9f, slant = edge * 0.7f;
  constexpr Point around[] = {{edge, 0},      {-edge, 0},      {0, edge},       {0, -edge},
                              {slant, slant}, {-slant, slant}, {slant, -slant}, {-slant, -slant}};
  const Color own = color();
  const int opacityOfAll = opacity();
  setColor(plum);
  // The outline is faint, so that the end of a bar can still be seen between the digits.
  setOpacity(opacityOfAll / 3);
  for (const Point by : around) Label::draw(canvas, toWindow * Transform{.tx = by.x, .ty = by.y});
  setColor(own);
  setOpacity(opacityOfAll);
  Label::draw(canvas, toWindow);
}
