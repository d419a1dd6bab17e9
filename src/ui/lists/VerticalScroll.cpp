#include "src/ui/lists/VerticalScroll.h"

#include <algorithm>
#include <cmath>

void VerticalScroll::initScroll(float itemHeight, int itemsPerRow) {
  itemHeight_ = std::max(itemHeight, 1.f);
  itemsPerRow_ = std::max(itemsPerRow, 1);
}

int VerticalScroll::currentRow() const { return static_cast<int>(std::lround(offset() / itemHeight_)); }

float VerticalScroll::mostOffset() const {
  const int rows = (itemCount() + itemsPerRow_ - 1) / itemsPerRow_;
  return std::max(static_cast<float>(rows) * itemHeight_ - size().height, 0.f);
}

void VerticalScroll::flicked(float) { returnInside(); }

void VerticalScroll::released() { settle(0.5f); }

void VerticalScroll::settle(float passed) {
  const float nearest = std::ceil(offset() / itemHeight_ - passed) * itemHeight_;
  const float row = std::clamp(nearest, leastOffset(), mostOffset());
  if (row != offset()) glideTo(row);
  else onStopped();
}

void cUIPickerScroll::setItem(int row) {
  if (row < 0 || row >= itemCount()) return;
  rest();
  reported_ = row;
  setOffset(static_cast<float>(row) * itemHeight());
}

void cUIPickerScroll::resizeScroll() {
  removeAllItems();
  reported_ = 0;
}

void cUIPickerScroll::touchEnded(const Touch& touch) {
  VerticalScroll::touchEnded(touch);
  if (isGliding() || !isTap(touch.point)) return;
  const float finger = fromWindow(touch.point).y - offset();
  for (int row = 0; row < itemCount(); ++row) {
    const float foot = getItemIdx(row)->position().y;
    if (finger >= foot && finger < foot + itemHeight()) return glideTo(static_cast<float>(row) * itemHeight());
  }
}

void cUIPickerScroll::flicked(float) { settle(0.7f); }

void cUIPickerScroll::onStopped() {
  const int row = currentRow();
  cUIScrollitem* item = getItemIdx(row);
  if (!item || row == reported_) return;
  reported_ = row;
  item->onCallFn();
}
