#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Beauty products to order.
class UIBeautyProducts : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::beautyProducts;

  static UIBeautyProducts* create(int /*shelf*/) {
    notBuilt("UIBeautyProducts::create");
    return nullptr;
  }

  void setControlEnable(bool /*enable*/) { notBuilt("UIBeautyProducts::setControlEnable"); }
};

/// A tap on a shelf, by what it is up to: BeautyProducts.
enum BeautyProducts { orderProducts = 0, productsComing = 1, gatherProducts = 2, productsReturned = 3 };
void onStartBeautyProducts(int shelf, int secondsLeft, int what, int material);
