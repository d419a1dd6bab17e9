#pragma once

#include "src/ui/lists/cUIScrollitem.h"

/// The bar under a list: its thumb shows which part is in view, and can be dragged to another.
class cUISCroll : public cUICmdTarget {
 public:
  /// `large` takes the wide track.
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
  float travel() const;
  void updateSBPosition();
  void showRange();

  Ptr<Sprite> track_;
  Ptr<Sprite> thumb_;
  Ptr<Label> number_;
  int current_ = 0;
  int max_;
  int listAt_ = 0;  // while the thumb is dragged, and the list may still glide
  bool dragging_ = false;
};
