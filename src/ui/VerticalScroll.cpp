#include "src/ui/VerticalScroll.h"

#include <algorithm>
#include <cmath>

void VerticalScroll::initScroll(float itemHeight, int itemsPerRow) {
  itemHeight_ = std::max(itemHeight, 1.f);
  itemsPerRow_ = std::max(itemsPerRow, 1);
}

int VerticalScroll::currentRow() const { return static_cast<int>(std::lround(offset() / itemHeight_)); }

float VerticalScroll::mostOffset() const {
  return itemCount() == 0 ? 0 : static_cast<float>((itemCount() - 1) / itemsPerRow_) * itemHeight_;
}

void VerticalScroll::flicked(float) {
  const float end = std::clamp(offset(), leastOffset(), mostOffset());
  if (end != offset()) glide(end - offset());
}

void VerticalScroll::released(Point) { settle(); }

void VerticalScroll::settle() {
  const float row = std::clamp(std::round(offset() / itemHeight_) * itemHeight_, leastOffset(), mostOffset());
  if (row != offset()) glide(row - offset());
  else cameToRest();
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

void cUIPickerScroll::flicked(float) { settle(); }

void cUIPickerScroll::cameToRest() {
  const int row = currentRow();
  cUIScrollitem* item = getItemIdx(row);
  if (!item || row == reported_) return;
  reported_ = row;
  item->onCallFn();
}
