#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Presents for those with many friends.
class UIFriendAddReward : public Layer {
 public:
  static constexpr int sceneTag = 52;

  void setViewRewardPop(int /*reward*/) { notBuilt("UIFriendAddReward::setViewRewardPop"); }
};
