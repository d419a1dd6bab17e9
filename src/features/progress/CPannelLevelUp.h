#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// What a new level brings.
class CPannelLevelUp : public Layer {
 public:
  /// Null when it can't be shown now. The PopupManager puts it over the shop; it closes with PopupManager::pop().
  static CPannelLevelUp* create(int /*contents*/) {
    notBuilt("CPannelLevelUp::create");
    return nullptr;
  }
};
