#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

class Texture;

/// The friends.
class UIFriendList : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::friendListScreen;

  static UIFriendList* create() {
    notBuilt("UIFriendList::create");
    return nullptr;
  }

  void setControlEnable(bool /*enable*/) { notBuilt("UIFriendList::setControlEnable"); }
  void setGeustBookNewMark(bool /*shown*/) { notBuilt("UIFriendList::setGeustBookNewMark"); }
  void onAddedFriends(bool /*any*/) { notBuilt("UIFriendList::onAddedFriends"); }
  void onBtnProfile_Callback(int /*result*/) { notBuilt("UIFriendList::onBtnProfile_Callback"); }
  void resetDPList() { notBuilt("UIFriendList::resetDPList"); }
  void setDPList() { notBuilt("UIFriendList::setDPList"); }
  void resetMyProfilePic(Texture* /*picture*/) { notBuilt("UIFriendList::resetMyProfilePic"); }
  void scollSet() { notBuilt("UIFriendList::scollSet"); }
};
