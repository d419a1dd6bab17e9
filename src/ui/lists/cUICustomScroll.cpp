#include "src/ui/lists/cUICustomScroll.h"

#include <algorithm>

#include "engine/Chance.h"
#include "src/data/quests/QuestBook.h"

cUICustomScroll::cUICustomScroll(Size view, int kind) : ScrollLayer(Axis::x, view, 2), kind_(kind) {}

void cUICustomScroll::initScroll(int visibleColumns, int itemTotal, int itemsPerColumn) {
  visibleColumns_ = visibleColumns;
  itemsPerColumn_ = std::max(itemsPerColumn, 1);
  columns_ = itemTotal / itemsPerColumn_;
}

void cUICustomScroll::setUseSubScroll(bool large) {
  bar_ = new cUISCroll(size(), lastRange(), large);
  bar_->setCommand({this, &cUICustomScroll::callBackChangeSubScrollRange});
  addChild(bar_, 1);
}

void cUICustomScroll::setSubScrollVisible(bool visible) {
  if (bar_) bar_->setVisible(visible);
}

void cUICustomScroll::resizeScroll(int itemTotal) {
  removeAllItems();
  current_ = 0;
  columns_ = itemTotal / itemsPerColumn_;
  if (!bar_) return;
  bar_->setMaxRange(lastRange());
  bar_->setCurrentRange(0);
}

void cUICustomScroll::callBackChangeSubScrollRange() {
  setMoveCurrentIndex(bar_->getCurrentRange());
  loadItems_();
}

float cUICustomScroll::placeOf(int column) const {
  const cUIScrollitem* item = getItemIdx(column * itemsPerColumn_);
  return item ? -item->position().x : 0;
}

void cUICustomScroll::setMoveCurrentIndex(int column) {
  if (column < 0 || column >= columns_) return;
  rest();
  setOffset(placeOf(column));
  setCurrentColumn(column);  // moved() calculates a wrong column if there is space between the items
}

void cUICustomScroll::showColumn(int column) { moveTo(placeOf(std::clamp(column, 0, std::max(columns_ - 1, 0)))); }

void cUICustomScroll::moveTo(float place) {
  rest();
  setOffset(std::clamp(place, leastOffset(), mostOffset()));
}

void cUICustomScroll::setCurrentColumn(int column) {
  current_ = column;
  if (bar_) bar_->setCurrentRange(column);
}

bool cUICustomScroll::touchBegan(const Touch& touch) {
  const bool isBarDragged = bar_ && bar_->isDragged();
  return !isBarDragged && ScrollLayer::touchBegan(touch);
}

float cUICustomScroll::viewEnd() const {
  const cUIScrollitem* item = getItemIdx(0);
  return item ? static_cast<float>(visibleColumns_) * item->getItemWidth() : 0;
}

float cUICustomScroll::leastOffset() const {
  const cUIScrollitem* last = getItemIdx(itemCount() - 1);
  return last ? std::min(viewEnd() - last->position().x - last->getItemWidth(), 0.f) : 0;
}

int cUICustomScroll::columnAt(float distance) const {
  const float width = getItemIdx(0)->getItemWidth();
  return width > 0 ? static_cast<int>(distance / width) : 0;
}

bool cUICustomScroll::canDrag() const {
  return itemCount() > visibleColumns_ && !QuestBook::getInstance()->HoldScrollForQuest(kind_);
}

void cUICustomScroll::flicked(float lastStep) {
  const float reach = 600 + static_cast<float>(chance::next() % 100);
  glideTo(offset() + reach * lastStep / 100);
}

void cUICustomScroll::moved() {
  if (itemCount() == 0) return;
  setCurrentColumn(offset() < 0 ? std::min(columnAt(-offset()), columns_ - 1) : 0);
}

int UICustomAlterScroll::columnAt(float distance) const {
  float end = 0;
  for (int i = 0; i < itemCount(); ++i)
    if ((end += getItemIdx(i)->getItemWidth()) > distance) return i;
  return currentColumn();
}

void UICustomAlterScroll::setAniMoveCurrentIndex(int index) {
  if (index >= 0 && index < columns()) glideTo(placeOf(index), Pace::even);
}
