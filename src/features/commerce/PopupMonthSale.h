#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// This month's sale.
class PopupMonthSale : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::monthSale;

  static PopupMonthSale* create(int /*kind*/) {
    notBuilt("PopupMonthSale::create");
    return nullptr;
  }
};

void onStartMonthSale(int kind);
