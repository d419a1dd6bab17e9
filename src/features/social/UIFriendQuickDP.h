#pragma once

#include "src/data/tFriendInfo.h"
#include "src/ui/UIBase.h"

/// One of the two friends in UIFriendQuick.
class UIFriendQuickDP : public UIBase {
 public:
  explicit UIFriendQuickDP(const Friend& person);
  /// Makes the arrow beside the card part of its button.
  void setArrow(const Node& arrow);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void onBtnMainBox();

  const Friend person_;
  const std::string mark_;
  Ptr<cUIButton> cardButton_;
};
