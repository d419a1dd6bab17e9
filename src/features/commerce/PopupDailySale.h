#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Today's sale.
class PopupDailySale : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::dailySale;

  static PopupDailySale* create() {
    notBuilt("PopupDailySale::create");
    return nullptr;
  }

  void setItemSelect(bool /*selected*/) { notBuilt("PopupDailySale::setItemSelect"); }
  void chargeCahsGold(bool /*start*/) { notBuilt("PopupDailySale::chargeCahsGold"); }
};

void onStartDailySale();
