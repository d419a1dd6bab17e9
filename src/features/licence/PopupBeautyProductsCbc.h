#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// Asks for cash to speed up, restore or cancel an order of beauty products.
class PopupBeautyProductsCbc : public ZupBaseLayer {
 public:
  enum Kind { finishNow = 1, restore = 3, cancel = 4 };

  static PopupBeautyProductsCbc* create(Kind /*kind*/, int /*material*/) {
    notBuilt("PopupBeautyProductsCbc::create");
    return nullptr;
  }
};
