#include "src/ui/MoneyDisplay.h"

#include "engine/Timers.h"
#include "src/app/groupDigits.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/ui/uiutil.h"

namespace {

/// Where the amount of a currency is shown: the x coordinate of its right end, and its greatest width, in points.
struct AmountArea {
  float rightEnd, width;
};
AmountArea amountAreaOf(Money currency) {
  switch (currency) {
    case Money::gold: return {392.5f, 70};
    case Money::cash: return {438.5f, 27};
    default: return {288.5f, 30};  // hearts, beauty products or gold keys: only one of them is shown
  }
}

}  // namespace

MoneyDisplay::MoneyDisplay(const std::vector<Money>& currencies) {
  for (const Money currency : currencies) {
    auto* label = new OutlinedLabel(10);
    label->setAnchor({1, 0.5f});
    label->setPosition({amountAreaOf(currency).rightEnd, 303.5f});
    addChild(label);
    labels_.emplace_back(currency, label);
  }
}

void MoneyDisplay::onEnter() {
  refresh();
  timers::callEvery(timers::eachFrame, {this, &MoneyDisplay::refresh});
}

/// For gold keys, the text also says how many keys the player can have at most.
std::string MoneyDisplay::amountText(Money currency) const {
  const std::string amount = groupDigits(ownedAmount(currency) - (currency == Money::gold ? hiddenGold_ : 0));
  return currency == Money::goldKeys ? amount + "/" + std::to_string(player().maxGoldKeys) : amount;
}

void MoneyDisplay::refresh() {
  for (const auto& [currency, label] : labels_) {
    label->setText(amountText(currency));
    uiutil::fitText(label, amountAreaOf(currency).width);
  }
}
