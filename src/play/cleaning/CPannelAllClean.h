#pragma once

#include "engine/Scene.h"
#include "src/ui/SpriteNumberFont.h"

/// A window with the award for a finished clean-up. It closes by itself after a moment.
class CPannelAllClean : public Layer {
 public:
  static void open();
  /// Closes the window. What was in front before is in front again.
  void BackToGamePlay();

 private:
  /// Fills the window, and gives the player the bonus whose amount it shows.
  void initIcons();
  /// Shows a reward's icon and amount. `x` is the middle of the icon.
  void showAmount(const char* icon, SpriteNumberFont::eNUMBER_FONT font, int amount, float x);
};
