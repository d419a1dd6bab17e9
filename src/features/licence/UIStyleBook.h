#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Work for the clerks.
class UIStyleBook : public Layer {
 public:
  static constexpr int sceneTag = 11;

  void clearWorkSelection() { notBuilt("UIStyleBook::clearWorkSelection"); }
};
