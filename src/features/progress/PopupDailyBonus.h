#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The daily bonus as a popup.
class PopupDailyBonus : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::dailyBonus;

  static PopupDailyBonus* create() {
    notBuilt("PopupDailyBonus::create");
    return nullptr;
  }

  void BackToGamePlay() override { notBuilt("PopupDailyBonus::BackToGamePlay"); }
};

void onStartDailyPopup();
