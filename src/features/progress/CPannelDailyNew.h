#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The daily bonus.
class CPannelDailyNew : public Layer {
 public:
  /// Null when it can't be shown now. It closes with PopupManager::popPopup().
  static CPannelDailyNew* open() {
    notBuilt("CPannelDailyNew::open");
    return nullptr;
  }
};
