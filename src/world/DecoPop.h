#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// How popular the shop's furniture and its clerks' clothes make it.
class DecoPop {
 public:
  static int getCurrentPopPoint() {
    notBuilt("DecoPop::getCurrentPopPoint");
    return 0;
  }
  /// 0 to 100 of what the level allows.
  static int getPopPointPercent() {
    notBuilt("DecoPop::getPopPointPercent");
    return 0;
  }
};

/// Shows it, and what there is to spend, while the shop is being furnished. It lies in the running scene.
class DecoPopPointUI : public Layer {
 public:
  static constexpr int sceneTag = 103;

  void setLabelGoldCash() { notBuilt("DecoPopPointUI::setLabelGoldCash"); }
};
