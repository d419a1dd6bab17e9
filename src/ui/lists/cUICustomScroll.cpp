#include "src/ui/lists/cUICustomScroll.h"

#include <algorithm>

#include "engine/Chance.h"
#include "src/data/quests/QuestBook.h"

cUICustomScroll::cUICustomScroll(Size viewSize, int lockingQuest)
    : ScrollLayer(Axis::x, viewSize, /*touchPriority=*/2), lockingQuest_(lockingQuest) {}

void cUICustomScroll::initScroll(int visibleColumns, int itemTotal, int itemsPerColumn) {
  visibleColumns_ = visibleColumns;
  itemsPerColumn_ = std::max(itemsPerColumn, 1);
  // An incomplete last column isn't counted. The player can scroll to it all the same, because minOffset() depends on
  // the last item.
  columnCount_ = itemTotal / itemsPerColumn_;
}

void cUICustomScroll::setUseSubScroll(bool isWide) {
  scrollBar_ = new cUISCroll(size(), firstColumnAtEnd(), isWide);
  scrollBar_->setCommand({this, &cUICustomScroll::callBackChangeSubScrollRange});
  addChild(scrollBar_, 1);
}

void cUICustomScroll::setSubScrollVisible(bool visible) {
  if (scrollBar_) scrollBar_->setVisible(visible);
}

void cUICustomScroll::resizeScroll(int itemTotal) {
  removeAllItems();
  currentColumn_ = 0;
  columnCount_ = itemTotal / itemsPerColumn_;
  if (!scrollBar_) return;
  scrollBar_->setMaxRange(firstColumnAtEnd());
  scrollBar_->setCurrentRange(0);
}

/// Called when the player has dragged the scroll bar.
void cUICustomScroll::callBackChangeSubScrollRange() {
  setMoveCurrentIndex(scrollBar_->getCurrentRange());
  onScrollBarMoved_();
}

float cUICustomScroll::offsetOfColumn(int column) const {
  const cUIScrollitem* item = getItemIdx(column * itemsPerColumn_);
  return item ? -item->position().x : 0;
}

void cUICustomScroll::setMoveCurrentIndex(int column) {
  if (column < 0 || column >= columnCount_) return;
  stopGliding();
  setOffset(offsetOfColumn(column));
  setCurrentColumn(column);  // onMoved() calculates a wrong column if there is space between the items
}

void cUICustomScroll::showColumn(int column) {
  scrollTo(offsetOfColumn(std::clamp(column, 0, std::max(columnCount_ - 1, 0))));
}

void cUICustomScroll::setCurrentColumn(int column) {
  currentColumn_ = column;
  if (scrollBar_) scrollBar_->setCurrentRange(column);
}

bool cUICustomScroll::touchBegan(const Touch& touch) {
  const bool isBarDragged = scrollBar_ && scrollBar_->isDragged();
  return !isBarDragged && ScrollLayer::touchBegan(touch);
}

float cUICustomScroll::viewEnd() const {
  const cUIScrollitem* item = getItemIdx(0);
  return item ? static_cast<float>(visibleColumns_) * item->getItemWidth() : 0;
}

float cUICustomScroll::minOffset() const {
  const cUIScrollitem* last = getItemIdx(itemCount() - 1);
  return last ? std::min(viewEnd() - last->position().x - last->getItemWidth(), 0.f) : 0;
}

int cUICustomScroll::columnAt(float distance) const {
  const float width = getItemIdx(0)->getItemWidth();
  return width > 0 ? static_cast<int>(distance / width) : 0;
}

bool cUICustomScroll::canDrag() const {
  // During some quests of the tutorial, the list stays where it is, so that the player finds what to tap. With
  // several items in each column, even a list that fits into the view can be dragged, but it glides back.
  return itemCount() > visibleColumns_ && !QuestBook::getInstance()->HoldScrollForQuest(lockingQuest_);
}

void cUICustomScroll::onFlicked(float pointsPerFrame) {
  // The list glides on by 6 to 7 times the distance that the finger has just moved in each frame. The exact distance
  // is random, so that equal movements of the finger don't always end at the same place.
  const float distanceInPercent = 600 + static_cast<float>(chance::randomNumber() % 100);
  glideTo(offset() + distanceInPercent * pointsPerFrame / 100);
}

void cUICustomScroll::onMoved() {
  if (itemCount() == 0) return;
  setCurrentColumn(offset() < 0 ? std::min(columnAt(-offset()), columnCount_ - 1) : 0);
}

int UICustomAlterScroll::columnAt(float distance) const {
  float itemEnd = 0;
  for (int i = 0; i < itemCount(); ++i)
    if ((itemEnd += getItemIdx(i)->getItemWidth()) > distance) return i;
  return currentColumn();
}

void UICustomAlterScroll::setAniMoveCurrentIndex(int index) {
  if (index >= 0 && index < columnCount()) glideTo(offsetOfColumn(index), Pace::constant);
}
