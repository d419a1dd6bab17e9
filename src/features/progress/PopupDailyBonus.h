#pragma once

#include "src/features/progress/CPannelDailyNew.h"

/// The pop-up for the daily bonus: the week, and a button that collects today's bonus. Nothing else closes it.
class PopupDailyBonus : public CPannelDailyNew {
 public:
  PopupDailyBonus();

  void BackToGamePlay() override;

 protected:
  void onBuyYes() override;

 private:
  const std::string dayWhenOpened_;  // when the pop-up was opened, YYMMDD
};

/// Opens this pop-up.
void onStartDailyPopup();
