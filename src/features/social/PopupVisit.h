#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// Rises from below for a while: friends were here. HudFriends tells what comes after it.
class PopupVisitAlarm : public ZupBaseLayer {
 public:
  static PopupVisitAlarm* create() {
    notBuilt("PopupVisitAlarm::create");
    return nullptr;
  }
};

/// What is left of the alarm. It opens the list.
class PopupVisitIcon : public ZupBaseLayer {
 public:
  static PopupVisitIcon* create() {
    notBuilt("PopupVisitIcon::create");
    return nullptr;
  }
};

/// Who was here, and the way to them.
class PopupVisitPopup : public ZupBaseLayer {
 public:
  static PopupVisitPopup* create() {
    notBuilt("PopupVisitPopup::create");
    return nullptr;
  }
};
