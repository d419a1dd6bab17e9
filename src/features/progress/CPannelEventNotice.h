#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// An event's notice.
class CPannelEventNotice : public Layer {
 public:
  /// Null when it can't be shown now. The PopupManager puts it over the shop; it closes with PopupManager::pop().
  static CPannelEventNotice* create() {
    notBuilt("CPannelEventNotice::create");
    return nullptr;
  }
};
