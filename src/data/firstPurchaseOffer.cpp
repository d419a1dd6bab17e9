#include "src/data/firstPurchaseOffer.h"

#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"

namespace {

enum Choice { shown = 1, hidden = 2 };

std::string choiceKey() { return player().settingKey("FBUYPOPUP_VIEW"); }
std::string dateKey() { return player().settingKey("FBUYPOPUP_DATE"); }

}  // namespace

bool firstPurchaseOffer::isHiddenToday() {
  return settings::getInt(choiceKey(), shown) == hidden && settings::getText(dateKey()) == player().getM_sYYMMDD();
}

void firstPurchaseOffer::setHiddenToday(bool isHidden) {
  settings::setInt(choiceKey(), isHidden ? hidden : shown);
  settings::setText(dateKey(), player().getM_sYYMMDD());
  settings::flush();
}
