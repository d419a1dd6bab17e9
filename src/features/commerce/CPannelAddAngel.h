#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Wings for the customers.
class CPannelAddAngel : public Layer {
 public:
  static constexpr int sceneTag = inFront::wings;

  void setTouchLock(bool /*locked*/) { notBuilt("CPannelAddAngel::setTouchLock"); }
  void buyWing(bool /*yes*/) { notBuilt("CPannelAddAngel::buyWing"); }
  void BuyCompleteWing() { notBuilt("CPannelAddAngel::BuyCompleteWing"); }
  void BuyFreeFailedWing() { notBuilt("CPannelAddAngel::BuyFreeFailedWing"); }
  void AngelLabelTTF() { notBuilt("CPannelAddAngel::AngelLabelTTF"); }
};
