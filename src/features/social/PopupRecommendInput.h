#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Asks who recommended the game.
class PopupRecommendInput : public Layer {
 public:
  static constexpr int sceneTag = inFront::recommender;

  void onFindFriend() { notBuilt("PopupRecommendInput::onFindFriend"); }
  void onNotFindFriend() { notBuilt("PopupRecommendInput::onNotFindFriend"); }
};
