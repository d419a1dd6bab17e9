#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// What a new level brings.
class CPannelLevelUp : public Layer {
 public:
  /// Null when it can't be shown now. It closes with PopupManager::popPopup().
  static CPannelLevelUp* open(int /*contents*/) {
    notBuilt("CPannelLevelUp::open");
    return nullptr;
  }
};
