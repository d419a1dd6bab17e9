#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Today's sale.
class PopupDailySale : public Layer {
 public:
  static constexpr int sceneTag = 102;

  void setItemSelect(bool /*selected*/) { notBuilt("PopupDailySale::setItemSelect"); }
  void chargeCahsGold(bool /*start*/) { notBuilt("PopupDailySale::chargeCahsGold"); }
};
