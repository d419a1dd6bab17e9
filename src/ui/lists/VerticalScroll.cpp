#include "src/ui/lists/VerticalScroll.h"

#include <algorithm>
#include <cmath>

void VerticalScroll::initScroll(float itemHeight, int itemsPerRow) {
  itemHeight_ = std::max(itemHeight, 1.f);
  itemsPerRow_ = std::max(itemsPerRow, 1);
}

int VerticalScroll::currentRow() const { return static_cast<int>(std::lround(offset() / itemHeight_)); }

float VerticalScroll::maxOffset() const {
  const int rows = (itemCount() + itemsPerRow_ - 1) / itemsPerRow_;
  return std::max(static_cast<float>(rows) * itemHeight_ - size().height, 0.f);
}

void VerticalScroll::onFlicked(float) { glideBackInside(); }

void VerticalScroll::onReleased() { glideToNearestRow(/*maxHiddenPart=*/0.5f); }

void VerticalScroll::glideToNearestRow(float maxHiddenPart) {
  const float rowOffset = std::ceil(offset() / itemHeight_ - maxHiddenPart) * itemHeight_;
  const float targetOffset = std::clamp(rowOffset, minOffset(), maxOffset());
  if (targetOffset != offset()) glideTo(targetOffset);
  else onStopped();
}

void cUIPickerScroll::setItem(int row) {
  if (row < 0 || row >= itemCount()) return;
  stopGliding();
  reportedRow_ = row;  // so that onStopped() doesn't call its command
  setOffset(static_cast<float>(row) * itemHeight());
}

void cUIPickerScroll::resizeScroll() {
  removeAllItems();
  reportedRow_ = 0;
}

void cUIPickerScroll::touchEnded(const Touch& touch) {
  VerticalScroll::touchEnded(touch);
  if (isGliding() || !isTap(touch.point)) return;
  const float touchedY = fromWindow(touch.point).y - offset();  // in the same coordinates as the rows
  for (int row = 0; row < itemCount(); ++row) {
    const float rowBottom = getItemIdx(row)->position().y;
    if (touchedY >= rowBottom && touchedY < rowBottom + itemHeight())
      return glideTo(static_cast<float>(row) * itemHeight());
  }
}

void cUIPickerScroll::onFlicked(float) { glideToNearestRow(/*maxHiddenPart=*/0.7f); }

void cUIPickerScroll::onStopped() {
  const int row = currentRow();
  cUIScrollitem* item = getItemIdx(row);
  if (!item || row == reportedRow_) return;
  reportedRow_ = row;
  item->onCallFn();  // calls the command of this row
}
