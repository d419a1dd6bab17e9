#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// A quest: its goals, and its reward.
class GameSceneQuest : public Layer {
 public:
  static constexpr int sceneTag = inFront::quest;

  /// Puts itself in front of the play scene. Null when it can't be shown.
  static GameSceneQuest* open(int /*slot*/, int /*type*/) {
    notBuilt("GameSceneQuest::open");
    return nullptr;
  }
  void onBtnCompleted1_CallBack() { notBuilt("GameSceneQuest::onBtnCompleted1_CallBack"); }
  void onBtnCompleted2_CallBack() { notBuilt("GameSceneQuest::onBtnCompleted2_CallBack"); }
  void resetGoldCash() { notBuilt("GameSceneQuest::resetGoldCash"); }
};
