#pragma once

#include "src/ui/UIBase.h"

/// Tells at which level the menus open that are still closed.
class UIMenuBalloon : public UIBase {
 public:
  UIMenuBalloon() { load("UI_Resources/balloon.xml"); }

 protected:
  void createControl(const SpriteResource& element) override;
};
