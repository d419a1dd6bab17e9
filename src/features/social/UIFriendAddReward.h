#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Presents for those with many friends.
class UIFriendAddReward : public Layer {
 public:
  static constexpr int sceneTag = inFront::friendRewards;

  void setViewRewardPop(int /*reward*/) { notBuilt("UIFriendAddReward::setViewRewardPop"); }
};
