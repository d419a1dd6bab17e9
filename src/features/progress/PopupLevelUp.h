#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Tells of a new level.
class PopupLevelUp : public Layer {
 public:
  static constexpr int sceneTag = 90;
  enum Kind { plain = 2, withNewItems = 3 };

  static void open(int /*kind*/) { notBuilt("PopupLevelUp::open"); }
};
