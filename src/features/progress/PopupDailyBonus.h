#pragma once

#include "src/features/progress/CPannelDailyNew.h"

/// The pop-up for the daily bonus. It shows the bonuses for seven days in a row, and its only button leads to today's
/// bonus.
class PopupDailyBonus : public CPannelDailyNew {
 public:
  PopupDailyBonus();

  void BackToGamePlay() override;

 protected:
  /// Called when the player has tapped the button. Offers today's bonus.
  void onBuyYes() override;

 private:
  const std::string dateWhenOpened_;  // as YYMMDD
};

/// Opens the pop-up for the daily bonus.
void onStartDailyPopup();
