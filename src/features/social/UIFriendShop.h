#pragma once

#include <string>

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The screen over a friend's shop.
class UIFriendShop : public Layer {
 public:
  static constexpr int sceneTag = 47;

  // Who asked for the profile that is on its way
  bool isGuestBookProfile = false;
  bool isCareProfile = false;
  bool isVisitorProfile = false;

  static UIFriendShop* instance() {
    notBuilt("UIFriendShop::instance");
    return nullptr;
  }

  void BackToGamePlay() { notBuilt("UIFriendShop::BackToGamePlay"); }
  void dropVisitReward(int /*reward*/) { notBuilt("UIFriendShop::dropVisitReward"); }
  void popupFriendProfile() { notBuilt("UIFriendShop::popupFriendProfile"); }
  void setFriendProfile(int /*result*/, bool /*flag*/) { notBuilt("UIFriendShop::setFriendProfile"); }
  void updateAutoTrashInfo(const std::string& /*text*/) { notBuilt("UIFriendShop::updateAutoTrashInfo"); }
  void setAddFavoriteFriend(int /*value*/) { notBuilt("UIFriendShop::setAddFavoriteFriend"); }
  void setDelFriend() { notBuilt("UIFriendShop::setDelFriend"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UIFriendShop::setControlEnable"); }
  void hideUI() { notBuilt("UIFriendShop::hideUI"); }
};
