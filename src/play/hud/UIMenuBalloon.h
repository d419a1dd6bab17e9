#pragma once

#include "src/ui/UIBase.h"

/// Shows at which level each menu opens that is still locked.
class UIMenuBalloon : public UIBase {
 public:
  UIMenuBalloon() { load("UI_Resources/balloon.xml"); }

 protected:
  void createControl(const SpriteResource& element) override;
};
