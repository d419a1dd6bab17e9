#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The ladder of shop classes.
class UIShopClass : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::shopClasses;

  static UIShopClass* create(bool /*fromMenu*/) {
    notBuilt("UIShopClass::create");
    return nullptr;
  }
  bool isProfileAsked = false;  // a friend's, by a tap on his picture

  void setControlEnable(bool /*enable*/) { notBuilt("UIShopClass::setControlEnable"); }
  void clearBusy() { notBuilt("UIShopClass::clearBusy"); }
};

void onStartShopClass(bool fromMenu);
