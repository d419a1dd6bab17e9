#include "src/world/grid/shiftPos.h"

IntPoint ZupUtility::shiftPos(int a, int b, int c, int d) {
  const int step = b - a;
  const int isOdd = step & 1;
  const int halfStep = (step - isOdd) / 2;  // rounded down, also below 0
  return {c + halfStep + (isOdd ? d % 2 : 0), a + b + d};
}
