#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// In a friend's shop: the friends to visit next, in a strip at the bottom.
class UIFriendQuick : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::friendStrip;

  static UIFriendQuick* create() {
    notBuilt("UIFriendQuick::create");
    return nullptr;
  }

  void ShowFriendQuick() { notBuilt("UIFriendQuick::ShowFriendQuick"); }
  void Move_DPList() { notBuilt("UIFriendQuick::Move_DPList"); }
};
