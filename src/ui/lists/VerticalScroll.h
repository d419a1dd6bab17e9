#pragma once

#include <algorithm>

#include "src/ui/lists/ScrollLayer.h"

/// A list of rows that scrolls up and down. After a drag, the rows stay where the finger has left them. After a tap,
/// the list glides to the nearest row.
///
/// The list's offset says how far the rows have moved up, in points. With the offset 0, the first row is at the top
/// of the view. With the largest offset, the last row is at the bottom.
class VerticalScroll : public ScrollLayer {
 public:
  /// `itemHeight` is the height of each row, in points.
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

/// The list of messages in the guest book.
class QDScroll : public VerticalScroll {
 public:
  explicit QDScroll(Size viewSize) : VerticalScroll(viewSize) {}
};

/// For example the friends that a search has found, the ranking, or requests for part-time jobs.
class cUITextScroll : public VerticalScroll {
 public:
  explicit cUITextScroll(Size viewSize) : VerticalScroll(viewSize) {}
  /// In spite of its name, removes all items.
  void resizeScroll() { removeAllItems(); }

 protected:
  /// Touches beside the list can scroll it, too.
  bool acceptsTouchAt(Point) const override { return true; }
};

/// A wheel from which the player chooses a row. The beauty magazine uses it for the names of its licence sets. The
/// chosen row is always at the same place in the view, even if it is the last one. When the wheel stops at another
/// row, that row's command is called. A tap on a row turns the wheel to this row.
class cUIPickerScroll : public VerticalScroll {
 public:
  explicit cUIPickerScroll(Size viewSize) : VerticalScroll(viewSize) {}
  void touchEnded(const Touch& touch) override;
  /// Shows a row as the chosen one at once, without calling its command.
  void setItem(int row);
  /// In spite of its name, removes all items.
  void resizeScroll();

 protected:
  float maxOffset() const override { return static_cast<float>(std::max(itemCount() - 1, 0)) * itemHeight(); }
  void onFlicked(float pointsPerFrame) override;
  void onStopped() override;

 private:
  int reportedRow_ = 0;  // the row whose command was called last
};
