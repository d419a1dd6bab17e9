#pragma once

#include "src/ui/UIBase.h"

/// Tells the player on the staff screen that nobody more can be hired yet.
class PopupNotice : public UIBase {
 public:
  static void open();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupNotice();
  void onSelectYes();
};
