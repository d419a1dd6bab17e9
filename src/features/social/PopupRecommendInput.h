#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Asks who recommended the game.
class PopupRecommendInput : public Layer {
 public:
  static constexpr int sceneTag = 114;

  void onFindFriend() { notBuilt("PopupRecommendInput::onFindFriend"); }
  void onNotFindFriend() { notBuilt("PopupRecommendInput::onNotFindFriend"); }
};
