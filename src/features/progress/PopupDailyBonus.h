#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The daily bonus as a popup.
class PopupDailyBonus : public Layer {
 public:
  static constexpr int sceneTag = 61;

  void BackToGamePlay() { notBuilt("PopupDailyBonus::BackToGamePlay"); }
};
