#include "src/data/firstPurchaseOffer.h"

#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

namespace {

enum Choice { shown = 1, hidden = 2 };

// Each player of the device has his own.
std::string choice() { return "FBUYPOPUP_VIEW_" + player().getM_originalUserID(); }
std::string date() { return "FBUYPOPUP_DATE_" + player().getM_originalUserID(); }

}  // namespace

bool firstPurchaseOffer::isHiddenToday() {
  return settings::getInt(choice(), shown) == hidden && settings::getText(date()) == player().getM_sYYMMDD();
}

void firstPurchaseOffer::hideToday(bool isHidden) {
  settings::setInt(choice(), isHidden ? hidden : shown);
  settings::setText(date(), player().getM_sYYMMDD());
  settings::flush();
}
