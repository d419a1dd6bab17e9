#pragma once

#include "src/ui/lists/cUIScrollitem.h"

/// The scroll bar below a list. Its thumb shows which part of the list is visible, and can be dragged.
class cUISCroll : public cUICmdTarget {
 public:
  /// `maxRange` is the list's column when the thumb is at the right end. Uses the wide picture if `large` is true.
  cUISCroll(Size listView, int maxRange, bool large);

  void setMaxRange(int range);
  void setCurrentRange(int range);
  int getCurrentRange() const { return current_; }
  bool isDragged() const { return dragging_; }

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;
  void touchMoved(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  void touchCancelled(const Touch& touch) override;

 private:
  float thumbTravel() const;
  void updateSBPosition();
  void showRange();

  Ptr<Sprite> track_;
  Ptr<Sprite> thumb_;
  Ptr<Label> number_;
  int current_ = 0;
  int maxRange_;
  int listColumn_ = 0;  // column of the list while the thumb is dragged, because the list may still be gliding
  bool dragging_ = false;
};
