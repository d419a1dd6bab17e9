#include "src/ui/OutlinedLabel.h"

void OutlinedLabel::draw(Canvas& canvas, const Transform& toWindow) {
  constexpr Color plum{82, 26, 100};
  constexpr float outlineWidth = 0.9f, diagonalStep = outlineWidth * 0.7f;
  constexpr Point offsets[] = {{outlineWidth, 0},
                               {-outlineWidth, 0},
                               {0, outlineWidth},
                               {0, -outlineWidth},
                               {diagonalStep, diagonalStep},
                               {-diagonalStep, diagonalStep},
                               {diagonalStep, -diagonalStep},
                               {-diagonalStep, -diagonalStep}};
  const Color textColor = color();
  const int textOpacity = opacity();
  setColor(plum);
  // The outline consists of faint copies of the text. With a darker outline, a text on a progress bar would hide
  // where the bar ends.
  setOpacity(textOpacity / 3);
  for (const Point offset : offsets) Label::draw(canvas, toWindow * Transform{.tx = offset.x, .ty = offset.y});
  setColor(textColor);
  setOpacity(textOpacity);
  Label::draw(canvas, toWindow);
}
