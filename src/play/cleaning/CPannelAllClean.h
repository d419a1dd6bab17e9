#pragma once

#include "engine/Scene.h"
#include "src/ui/SpriteNumberFont.h"

/// The window with the award for a clean-up. It closes by itself, and what was in front before is in front again.
class CPannelAllClean : public Layer {
 public:
  static void open();
  /// Closes the window.
  void BackToGamePlay();

 private:
  /// Fills the window, and gives the player the bonus whose amount it shows.
  void initIcons();
  void showAmount(const char* icon, SpriteNumberFont::eNUMBER_FONT font, int amount, float x);
};
