#pragma once

#include <vector>

#include "src/ui/cUIButton.h"

/// The HUD's buttons. Once a frame they are asked in the order in which they were added, until one was tapped.
class HudButtons {
 public:
  void add(cUIButton* button) { buttons_.push_back({button, false}); }
  /// It lies where screens have their cross, so it doesn't hear the second tap of who closes one impatiently.
  void addBelowCross(cUIButton* button) { buttons_.push_back({button, true}); }
  /// One that was hidden since its tap, by a screen that opened meanwhile, has forgotten it. So have all while the
  /// shop isn't in front.
  void ask(bool isShopInFront, float seconds);

 private:
  struct Row {
    Ptr<cUIButton> button;
    bool isBelowCross;
  };

  std::vector<Row> buttons_;
  float shopSeconds_ = 0;  // since it came to the front
};
