#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Finds and invites friends.
class UIFriendAdd : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::friendSearch;

  static UIFriendAdd* create(int /*tab*/) {
    notBuilt("UIFriendAdd::create");
    return nullptr;
  }

  void ClearMessage(int /*reason*/) { notBuilt("UIFriendAdd::ClearMessage"); }
  void hideAddBtn() { notBuilt("UIFriendAdd::hideAddBtn"); }
  /// 0 is the tab on which the messenger's friends are invited.
  int selectedTab() const { return notBuilt("UIFriendAdd::selectedTab"), 0; }
  /// A message to a friend could not be sent.
  void sendErrorPop() { notBuilt("UIFriendAdd::sendErrorPop"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UIFriendAdd::setControlEnable"); }
  void onBtnFind(bool /*found*/) { notBuilt("UIFriendAdd::onBtnFind"); }
  void resetAddFriendCount() { notBuilt("UIFriendAdd::resetAddFriendCount"); }
  void setViewAddRewardPopup(int /*kind*/, int /*item*/, int /*amount*/) {
    notBuilt("UIFriendAdd::setViewAddRewardPopup");
  }
};
