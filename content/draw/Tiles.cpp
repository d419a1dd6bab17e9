#include "content/draw/Tiles.h"

Point tiles::at(double a, double b) { return {width / 2 * (a + b), height / 2 * (1 + b - a)}; }

Shape tiles::part(double a0, double a1, double b0, double b1) {
  return shapes::polygon({at(a0, b0), at(a1, b0), at(a1, b1), at(a0, b1)});
}

Shape tiles::tile(double inset) {
  return shapes::polygon(
      {{inset * 2, height / 2}, {width / 2, inset}, {width - inset * 2, height / 2}, {width / 2, height - inset}});
}
