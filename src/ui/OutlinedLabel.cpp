#include "src/ui/OutlinedLabel.h"

void OutlinedLabel::draw(Canvas& canvas, const Transform& toWindow) {
  constexpr Color plum{82, 26, 100};
  constexpr float edge = 0.9f, slant = edge * 0.7f;
  constexpr Point offsets[] = {{edge, 0},      {-edge, 0},      {0, edge},       {0, -edge},
                               {slant, slant}, {-slant, slant}, {slant, -slant}, {-slant, -slant}};
  const Color textColor = color();
  const int textOpacity = opacity();
  setColor(plum);
  // The outline is faint, so that the end of a bar can still be seen between the digits.
  setOpacity(textOpacity / 3);
  for (const Point offset : offsets) Label::draw(canvas, toWindow * Transform{.tx = offset.x, .ty = offset.y});
  setColor(textColor);
  setOpacity(textOpacity);
  Label::draw(canvas, toWindow);
}
