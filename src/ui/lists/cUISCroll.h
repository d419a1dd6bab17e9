#pragma once

#include "src/ui/lists/cUIScrollitem.h"

/// The scroll bar below a list. Its thumb shows which part of the list is visible, and can be dragged. In the names
/// of functions, "range" means the number of the first visible column, counted from 0.
class cUISCroll : public cUICmdTarget {
 public:
  /// `firstColumnAtEnd` is the first visible column when the list is scrolled to its end. If `isWide` is true, the
  /// bar has a wider picture.
  cUISCroll(Size listSize, int firstColumnAtEnd, bool isWide);

  void setMaxRange(int firstColumnAtEnd);
  void setCurrentRange(int newColumn);
  int getCurrentRange() const { return currentColumn_; }
  bool isDragged() const { return isDragged_; }

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;
  void touchMoved(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  void touchCancelled(const Touch& touch) override;

 private:
  /// How far the thumb can move, in points.
  float thumbTravel() const;
  void updateSBPosition();
  void showColumnNumber();

  Ptr<Sprite> track_;
  Ptr<Sprite> thumb_;
  Ptr<Label> columnLabel_;
  int currentColumn_ = 0;  // the first visible column
  int firstColumnAtEnd_;
  int listColumn_ = 0;  // first visible column of the list while the thumb is dragged; the list may still be gliding
  bool isDragged_ = false;
};
