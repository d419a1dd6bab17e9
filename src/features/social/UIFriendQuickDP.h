#pragma once

#include "src/data/tFriendInfo.h"
#include "src/ui/UIBase.h"

/// The card of one of the two friends in UIFriendQuick.
class UIFriendQuickDP : public UIBase {
 public:
  explicit UIFriendQuickDP(const Friend& person);
  /// Makes a tap on the arrow beside the card count as a tap on the card.
  void makeArrowTappable(const Node& arrow);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void onBtnMainBox();

  const Friend person_;
  const std::string markElementId_;
  Ptr<cUIButton> cardButton_;
};
