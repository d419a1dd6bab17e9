#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Asks who recommended the game.
class PopupRecommendInput : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::recommender;

  static PopupRecommendInput* create() {
    notBuilt("PopupRecommendInput::create");
    return nullptr;
  }

  void onFindFriend() { notBuilt("PopupRecommendInput::onFindFriend"); }
  void onNotFindFriend() { notBuilt("PopupRecommendInput::onNotFindFriend"); }
};
