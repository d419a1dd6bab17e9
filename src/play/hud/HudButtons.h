#pragma once

#include <vector>

#include "src/ui/cUIButton.h"

/// The HUD's buttons, in the order in which poll() checks them for taps.
class HudButtons {
 public:
  void add(cUIButton* button) { buttons_.push_back(button); }
  /// Call this once a frame. If a button was tapped, calls its callback. Taps on hidden buttons are ignored, and so
  /// are all taps while a screen is in front of the shop.
  void poll(bool isShopInFront);

 private:
  std::vector<Ptr<cUIButton>> buttons_;
};
