#pragma once

#include "src/ui/lists/ScrollLayer.h"
#include "src/ui/lists/cUISCroll.h"

/// The list of most screens: columns of items that move sideways.
///
///   list_ = new cUICustomScroll({240, 60});
///   list_->initScroll(4, 12);  // 4 of 12 are in view
///   for (int i = 0; i < 12; ++i) {
///     auto* item = new StyleItem(i);
///     item->setPosition({i * 60.f, 0});
///     item->setCommand({this, &UIStyles::choose});
///     list_->addItem(item);
///   }
///
/// To show others the screen calls resizeScroll() and adds those.
class cUICustomScroll : public ScrollLayer {
 public:
  /// While the tutorial is at step `kind`, the list stands still.
  explicit cUICustomScroll(Size view, int kind = 0);

  void initScroll(int visibleColumns, int itemTotal, int itemsPerColumn = 1);
  /// A scroll bar, which no screen needs: fingers move the list.
  void setUseSubScroll(bool large);
  void setSubScrollVisible(bool visible);
  /// Empties the list for that many items.
  void resizeScroll(int itemTotal);

  int currentColumn() const { return current_; }
  void setMoveCurrentIndex(int column);
  /// With that column in front, or as near to that as the list goes.
  void showColumn(int column);
  /// Where the player has moved it: what is filled anew can go back there.
  float place() const { return offset(); }
  void moveTo(float place);
  /// Called when the scroll bar has led to another place.
  void loadItemFn(const Callback<>& loadItems) { loadItems_ = loadItems; }

  bool touchBegan(const Touch& touch) override;

 protected:
  float leastOffset() const override;
  float mostOffset() const override { return 0; }
  /// Where the last item ends when the list is at its end.
  virtual float viewEnd() const;
  virtual int columnAt(float distance) const;
  float placeOf(int column) const;

  bool canDrag() const override;
  void flicked(float lastStep) override;
  void moved() override;
  int columns() const { return columns_; }

 private:
  void callBackChangeSubScrollRange();
  void setCurrentColumn(int column);
  int lastRange() const { return columns_ - visibleColumns_; }

  const int kind_;
  int columns_ = 0;
  int visibleColumns_ = 1;
  int itemsPerColumn_ = 1;
  int current_ = 0;
  Ptr<cUISCroll> bar_;
  Callback<> loadItems_;
};

/// The same for items of different widths. It can glide to one of them.
class UICustomAlterScroll : public cUICustomScroll {
 public:
  using cUICustomScroll::cUICustomScroll;
  void setAniMoveCurrentIndex(int index);

 protected:
  float viewEnd() const override { return size().width; }
  int columnAt(float distance) const override;
};
