#pragma once

#include "src/ui/cUIButton.h"

/// On the HUD: something is being collected, and its book opens from here.
class UICollectIcon : public Node {
 public:
  UICollectIcon(int collection, Point at);

  void onEnter() override;

 private:
  void askButton() { button_->isSelected(); }
  void openBook();

  const int collection_;
  Ptr<cUIButtonAction> button_;
};
