#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// What a new level brings.
class CPannelLevelUp : public Layer {
 public:
  void showLevelUp(int /*contents*/) { notBuilt("CPannelLevelUp::showLevelUp"); }
};
