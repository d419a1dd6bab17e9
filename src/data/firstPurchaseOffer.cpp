#include "src/data/firstPurchaseOffer.h"

#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

namespace {

enum Choice { shown = 1, hidden = 2 };

std::string choice() { return player().ownKey("FBUYPOPUP_VIEW"); }
std::string date() { return player().ownKey("FBUYPOPUP_DATE"); }

}  // namespace

bool firstPurchaseOffer::isHiddenToday() {
  return settings::getInt(choice(), shown) == hidden && settings::getText(date()) == player().getM_sYYMMDD();
}

void firstPurchaseOffer::hideToday(bool isHidden) {
  settings::setInt(choice(), isHidden ? hidden : shown);
  settings::setText(date(), player().getM_sYYMMDD());
  settings::flush();
}
