#pragma once

#include <vector>

#include "src/ui/cUIButton.h"

/// The HUD's buttons. Once a frame they are checked in the order in which they were added, until one was tapped.
class HudButtons {
 public:
  void add(cUIButton* button) { buttons_.push_back(button); }
  /// Calls the callback of the tapped button. A tap is forgotten if its button is hidden or the shop isn't in front.
  void poll(bool isShopInFront);

 private:
  std::vector<Ptr<cUIButton>> buttons_;
};
