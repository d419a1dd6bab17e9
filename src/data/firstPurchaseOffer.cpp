#include "src/data/firstPurchaseOffer.h"

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

namespace {

constexpr char choice[] = "FBUYPOPUP_VIEW", date[] = "FBUYPOPUP_DATE";
enum Choice { shown = 1, hidden = 2 };

}  // namespace

bool firstPurchaseOffer::isHiddenToday() {
  return settings::getInt(choice, shown) == hidden && settings::getText(date) == player().getM_sYYMMDD();
}

void firstPurchaseOffer::hideToday(bool isHidden) {
  settings::setInt(choice, isHidden ? hidden : shown);
  settings::setText(date, player().getM_sYYMMDD());
  settings::flush();
}
