#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// An event's notice.
class CPannelEventNotice : public Layer {
 public:
  /// Null when it can't be shown now. It closes with PopupManager::popPopup().
  static CPannelEventNotice* open() {
    notBuilt("CPannelEventNotice::open");
    return nullptr;
  }
};
