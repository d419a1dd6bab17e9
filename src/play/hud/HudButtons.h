#pragma once

#include <vector>

#include "src/ui/cUIButton.h"

/// The HUD's buttons. Once a frame they are asked in the order in which they were added, until one was tapped.
class HudButtons {
 public:
  void add(cUIButton* button) { buttons_.push_back(button); }
  /// One that was hidden since its tap, by a screen that opened meanwhile, has forgotten it. So have all while the
  /// shop isn't in front.
  void ask(bool isShopInFront);

 private:
  std::vector<Ptr<cUIButton>> buttons_;
};
