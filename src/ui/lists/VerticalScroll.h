#pragma once

#include <algorithm>

#include "src/ui/lists/ScrollLayer.h"

/// A list of rows that scrolls up and down, and stops where the finger leaves it. After a tap it glides to the
/// nearest row. With the offset 0, the first row is at the top of the view. When the offset grows, the strip moves
/// up, until the last row is at the bottom.
class VerticalScroll : public ScrollLayer {
 public:
  void initScroll(float itemHeight, int itemsPerRow = 1);
  /// The row at the top of the view, counted from 0.
  int currentRow() const;

 protected:
  explicit VerticalScroll(Size viewSize) : ScrollLayer(Axis::y, viewSize, /*touchPriority=*/3) {}

  float minOffset() const override { return 0; }
  float maxOffset() const override;
  void onFlicked(float pointsPerFrame) override;
  void onReleased() override;
  /// Glides until no row is cut off at the top of the view. If at most `maxHiddenPart` (0 to 1) of the top row is
  /// hidden, the list glides back and shows the whole row. Otherwise it glides on to the next row.
  void glideToNearestRow(float maxHiddenPart);
  float itemHeight() const { return itemHeight_; }
  float wheelStep() const override { return itemHeight_; }

 private:
  float itemHeight_ = 1;
  int itemsPerRow_ = 1;
};

/// The guest book's messages.
class QDScroll : public VerticalScroll {
 public:
  explicit QDScroll(Size viewSize) : VerticalScroll(viewSize) {}
};

/// Rows of text, for example found friends, the ranking, or requests for part-time jobs.
class cUITextScroll : public VerticalScroll {
 public:
  explicit cUITextScroll(Size viewSize) : VerticalScroll(viewSize) {}
  /// Removes all items.
  void resizeScroll() { removeAllItems(); }

 protected:
  /// Touches beside the list can scroll it, too.
  bool acceptsTouchAt(Point) const override { return true; }
};

/// A wheel with categories. The chosen row is always at the same place of the view, even if it is the last one. When
/// the wheel stops at another row, the command of this row is called. A tap on a row turns the wheel to it.
class cUIPickerScroll : public VerticalScroll {
 public:
  explicit cUIPickerScroll(Size viewSize) : VerticalScroll(viewSize) {}
  void touchEnded(const Touch& touch) override;
  /// Turns to a row without calling its command.
  void setItem(int row);
  /// Removes all items.
  void resizeScroll();

 protected:
  float maxOffset() const override { return static_cast<float>(std::max(itemCount() - 1, 0)) * itemHeight(); }
  void onFlicked(float pointsPerFrame) override;
  void onStopped() override;

 private:
  int reportedRow_ = 0;  // the row whose command was called last
};
