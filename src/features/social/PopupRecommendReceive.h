#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// Names those whom the player has brought, one after the other, and what he gets for each.
class PopupRecommendReceive : public ZupBaseLayer {
 public:
  static PopupRecommendReceive* create() {
    notBuilt("PopupRecommendReceive::create");
    return nullptr;
  }
};
