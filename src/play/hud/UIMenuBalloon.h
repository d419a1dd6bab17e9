#pragma once

#include "src/ui/UIBase.h"

/// A row of small balloons above the buttons of the main menu. Each balloon says from which level on its button is
/// useful. It disappears when the player has reached that level. The button can be tapped before, too.
class UIMenuBalloon : public UIBase {
 public:
  UIMenuBalloon() { load("UI_Resources/balloon.xml"); }

 protected:
  void createControl(const SpriteResource& element) override;
};
