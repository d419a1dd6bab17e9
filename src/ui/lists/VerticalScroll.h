#pragma once

#include <algorithm>

#include "src/ui/lists/ScrollLayer.h"

/// Rows that move up and down, and stay where the finger leaves them; a tap brings the nearest one to its place. The
/// first row is at the top when the strip hasn't moved; it moves up to show the next ones, until the last one is at the
/// view's foot.
class VerticalScroll : public ScrollLayer {
 public:
  void initScroll(float itemHeight, int itemsPerRow = 1);
  int currentRow() const;

 protected:
  explicit VerticalScroll(Size view) : ScrollLayer(Axis::y, view, 3) {}

  float leastOffset() const override { return 0; }
  float mostOffset() const override;
  void flicked(float lastStep) override;
  void released() override;
  /// To the next row when more than this part of one is gone, otherwise back.
  void settle(float passed);
  float itemHeight() const { return itemHeight_; }
  float wheelStep() const override { return itemHeight_; }

 private:
  float itemHeight_ = 1;
  int itemsPerRow_ = 1;
};

/// The guest book's messages.
class QDScroll : public VerticalScroll {
 public:
  explicit QDScroll(Size view) : VerticalScroll(view) {}
};

/// Rows of text: training, friends found, ranking.
class cUITextScroll : public VerticalScroll {
 public:
  explicit cUITextScroll(Size view) : VerticalScroll(view) {}
  void resizeScroll() { removeAllItems(); }

 protected:
  /// A finger beside it scrolls too.
  bool reaches(Point) const override { return true; }
};

/// A wheel of categories. The row it stops on runs its command, the last one too; one that is tapped turns there.
class cUIPickerScroll : public VerticalScroll {
 public:
  explicit cUIPickerScroll(Size view) : VerticalScroll(view) {}
  void touchEnded(const Touch& touch) override;
  /// Turns to a row without telling anybody.
  void setItem(int row);
  void resizeScroll();

 protected:
  float mostOffset() const override { return static_cast<float>(std::max(itemCount() - 1, 0)) * itemHeight(); }
  void flicked(float lastStep) override;
  void cameToRest() override;

 private:
  int reported_ = 0;
};
