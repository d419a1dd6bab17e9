#pragma once

#include "engine/Scene.h"
#include "src/ui/SpriteNumberFont.h"

/// The award for a shop without any rubbish. It goes by itself, and what was in front is there again.
class CPannelAllClean : public Layer {
 public:
  static void open();
  void BackToGamePlay();

 private:
  void initIcons();
  void showAmount(const char* icon, SpriteNumberFont::eNUMBER_FONT font, int amount, float x);
};
