#pragma once

#include "src/ui/cUIButton.h"

/// A button on the HUD that opens a collection event.
class UICollectIcon : public Node {
 public:
  UICollectIcon(int collectionNumber, Point position);

  void onEnter() override;

 private:
  /// Called in each frame. Calls openCollection() if the button was tapped.
  void pollButton() { button_->isSelected(); }
  void openCollection();

  const int collectionNumber_;
  Ptr<cUIButtonAction> button_;
};
