#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// Finds and invites friends.
class UIFriendAdd : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = 51;

  void ClearMessage(int /*reason*/) { notBuilt("UIFriendAdd::ClearMessage"); }
  void hideAddBtn() { notBuilt("UIFriendAdd::hideAddBtn"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UIFriendAdd::setControlEnable"); }
  void onBtnFind(bool /*found*/) { notBuilt("UIFriendAdd::onBtnFind"); }
  void resetAddFriendCount() { notBuilt("UIFriendAdd::resetAddFriendCount"); }
  void setViewAddRewardPopup(int /*kind*/, int /*item*/, int /*amount*/) {
    notBuilt("UIFriendAdd::setViewAddRewardPopup");
  }
};
