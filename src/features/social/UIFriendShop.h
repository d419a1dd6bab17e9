#pragma once

#include <string>

#include "engine/Scene.h"
#include "engine/Timers.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/data/tables/AllClean.h"

/// The screen over a friend's shop.
class UIFriendShop : public Layer {
 public:
  static constexpr int sceneTag = inFront::friendShop;

  // Who asked for the profile that is on its way
  bool isGuestBookProfile = false;
  bool isCareProfile = false;
  bool isVisitorProfile = false;

  void onEnter() override { timers::every(1, {this, &UIFriendShop::showAutoTrash}); }

  void BackToGamePlay() { notBuilt("UIFriendShop::BackToGamePlay"); }
  void dropVisitReward(int /*reward*/) { notBuilt("UIFriendShop::dropVisitReward"); }
  void popupFriendProfile() { notBuilt("UIFriendShop::popupFriendProfile"); }
  void setFriendProfile(int /*result*/, bool /*flag*/) { notBuilt("UIFriendShop::setFriendProfile"); }
  void setAddFavoriteFriend(int /*value*/) { notBuilt("UIFriendShop::setAddFavoriteFriend"); }
  void setDelFriend() { notBuilt("UIFriendShop::setDelFriend"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UIFriendShop::setControlEnable"); }
  /// For whatever else is in front: the popup state tells.
  void hideUI() { notBuilt("UIFriendShop::hideUI"); }

 private:
  void showAutoTrash() { updateAutoTrashInfo(AllCleanDataManager::getInstance()->leftText()); }
  void updateAutoTrashInfo(const std::string& /*text*/) { notBuilt("UIFriendShop::updateAutoTrashInfo"); }
};
