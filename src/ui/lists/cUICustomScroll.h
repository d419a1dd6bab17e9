#pragma once

#include "src/ui/lists/ScrollLayer.h"
#include "src/ui/lists/cUISCroll.h"

/// The list of most screens: columns of items that move sideways. GameSceneMysteryBoxMenu.cpp has a short example. To
/// show other items, the screen calls resizeScroll() and adds them.
class cUICustomScroll : public ScrollLayer {
 public:
  /// `lockingQuest` is the number of a quest in the tutorial. While the player is doing this quest, the list can't
  /// be scrolled. 0 means that no quest prevents scrolling.
  explicit cUICustomScroll(Size viewSize, int lockingQuest = 0);

  /// Call this before items are added. `itemTotal` is the number of items that will be added.
  void initScroll(int visibleColumns, int itemTotal, int itemsPerColumn = 1);
  /// Adds a scroll bar. No screen uses one so far.
  void setUseSubScroll(bool isWide);
  void setSubScrollVisible(bool visible);
  /// Removes all items. `itemTotal` is the number of items that will be added next.
  void resizeScroll(int itemTotal);

  /// The first column in the view, counted from 0.
  int currentColumn() const { return currentColumn_; }
  /// Scrolls to this column at once, even if that is farther than the player can scroll.
  void setMoveCurrentIndex(int column);
  /// Scrolls until this column is the first one in the view, or as far as possible.
  void showColumn(int column);
  /// Sets a function that is called when the player has moved the scroll bar. No screen needs it so far.
  void loadItemFn(const Callback<>& onScrollBarMoved) { onScrollBarMoved_ = onScrollBarMoved; }

  bool touchBegan(const Touch& touch) override;

 protected:
  float minOffset() const override;
  float maxOffset() const override { return 0; }
  /// The right end of the visible columns, in points from the left edge of the view. The last item ends there
  /// when the list is scrolled to its end.
  virtual float viewEnd() const;
  /// The column that is `distance` points away from the beginning of the strip.
  virtual int columnAt(float distance) const;
  float offsetOfColumn(int column) const;

  bool canDrag() const override;
  void onFlicked(float pointsPerFrame) override;
  void onMoved() override;
  int columnCount() const { return columnCount_; }

 private:
  void callBackChangeSubScrollRange();
  void setCurrentColumn(int column);
  /// The first column in the view when the list is scrolled to its end.
  int firstColumnAtEnd() const { return columnCount_ - visibleColumns_; }

  const int lockingQuest_;
  int columnCount_ = 0;
  int visibleColumns_ = 1;
  int itemsPerColumn_ = 1;
  int currentColumn_ = 0;
  Ptr<cUISCroll> scrollBar_;
  Callback<> onScrollBarMoved_;
};

/// A cUICustomScroll for items with different widths. setAniMoveCurrentIndex() glides to an item.
class UICustomAlterScroll : public cUICustomScroll {
 public:
  using cUICustomScroll::cUICustomScroll;
  void setAniMoveCurrentIndex(int index);

 protected:
  float viewEnd() const override { return size().width; }
  int columnAt(float distance) const override;
};
