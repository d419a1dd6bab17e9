#pragma once

#include "src/ui/UIBase.h"

/// Shows the levels at which the menus open that are still locked. A row of small balloons, one above each button.
class UIMenuBalloon : public UIBase {
 public:
  UIMenuBalloon() { load("UI_Resources/balloon.xml"); }

 protected:
  void createControl(const SpriteResource& element) override;
};
