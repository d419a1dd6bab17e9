#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Tells of a new level.
class PopupLevelUp : public Layer {
 public:
  static constexpr int sceneTag = inFront::levelUp;
  enum Kind { plain = 2, withNewItems = 3 };

  static void open(int /*kind*/) { notBuilt("PopupLevelUp::open"); }
};
