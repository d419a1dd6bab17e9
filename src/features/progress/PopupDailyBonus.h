#pragma once

#include "src/data/PlayState.h"
#include "src/features/progress/CPannelDailyNew.h"

/// The day's bonus waits: the week, and the button that takes what today brings. Nothing else closes it.
class PopupDailyBonus : public CPannelDailyNew {
 public:
  static constexpr int sceneTag = inFront::dailyBonus;

  PopupDailyBonus();

  void BackToGamePlay() override;

 protected:
  void onBuyYes() override;

 private:
  const std::string day_;
};

void onStartDailyPopup();
