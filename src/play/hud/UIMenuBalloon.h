#pragma once

#include "src/ui/UIBase.h"

/// A row of small balloons above the buttons of the main menu. Each balloon says which level the player needs before
/// its button is useful, and disappears at that level. The button can be tapped before, too.
class UIMenuBalloon : public UIBase {
 public:
  UIMenuBalloon() { load("UI_Resources/balloon.xml"); }

 protected:
  void createControl(const SpriteResource& element) override;
};
