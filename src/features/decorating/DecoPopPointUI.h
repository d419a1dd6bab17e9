#pragma once

#include "engine/Scene.h"
#include "engine/Timers.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// How popular the shop is, and what there is to spend, while it is being furnished. It lies in the running scene.
class DecoPopPointUI : public Layer {
 public:
  static constexpr int sceneTag = inFront::decorationPoints;

  void onEnter() override { timers::every(0, {this, &DecoPopPointUI::setLabelGoldCash}); }

 private:
  void setLabelGoldCash() { notBuilt("DecoPopPointUI::setLabelGoldCash"); }
};
