#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// How long an order of beauty products still takes, and what finishes it at once.
class PopupBeautyProductsQuickBuy : public ZupBaseLayer {
 public:
  static PopupBeautyProductsQuickBuy* create(int /*secondsLeft*/, int /*material*/) {
    notBuilt("PopupBeautyProductsQuickBuy::create");
    return nullptr;
  }
};
