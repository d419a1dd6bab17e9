#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The daily bonus.
class CPannelDailyNew : public Layer {
 public:
  void initWithScene() { notBuilt("CPannelDailyNew::initWithScene"); }
  void DailySpritesUI() { notBuilt("CPannelDailyNew::DailySpritesUI"); }
};
