#pragma once

#include "src/ui/cUIButton.h"

/// A button on the HUD that opens the current collection.
class UICollectIcon : public Node {
 public:
  UICollectIcon(int collection, Point at);

  void onEnter() override;

 private:
  void pollButton() { button_->isSelected(); }
  void openCollection();

  const int collectionNumber_;
  Ptr<cUIButtonAction> button_;
};
