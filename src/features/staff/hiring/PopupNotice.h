#pragma once

#include "src/ui/UIBase.h"

/// Tells the player that more clerks can only be hired at a higher level.
class PopupNotice : public UIBase {
 public:
  static void sayStaffIsFull();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupNotice();
  void onSelectYes();
};
