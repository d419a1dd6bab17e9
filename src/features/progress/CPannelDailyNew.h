#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The daily bonus.
class CPannelDailyNew : public Layer {
 public:
  /// Null when it can't be shown now. The PopupManager puts it over the shop; it closes with PopupManager::pop().
  static CPannelDailyNew* create() {
    notBuilt("CPannelDailyNew::create");
    return nullptr;
  }
};
