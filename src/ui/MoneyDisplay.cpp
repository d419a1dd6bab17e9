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
AmountArea amountAreaOf(Money money) {
  switch (money) {
    case Money::gold: return {392.5f, 70};
    case Money::cash: return {438.5f, 27};
    default: return {288.5f, 30};
  }
}

}  // namespace

MoneyDisplay::MoneyDisplay(const std::vector<Money>& currencies) {
  for (const Money money : currencies) {
    auto* label = new OutlinedLabel(10);
    label->setAnchor({1, 0.5f});
    label->setPosition({amountAreaOf(money).rightEnd, 303.5f});
    addChild(label);
    labels_.emplace_back(money, label);
  }
}

void MoneyDisplay::onEnter() {
  refresh();
  timers::every(0, {this, &MoneyDisplay::refresh});
}

/// Returns how much of this currency the player has. For gold keys, the text also says how many he can have.
std::string MoneyDisplay::amountText(Money money) const {
  const std::string amount = groupDigits(ownedAmount(money) - (money == Money::gold ? hiddenGold_ : 0));
  return money == Money::goldKeys ? amount + "/" + std::to_string(player().goldKeyMaximum) : amount;
}

void MoneyDisplay::refresh() {
  for (const auto& [money, label] : labels_) {
    label->setText(amountText(money));
    uiutil::fitText(label, amountAreaOf(money).width);
  }
}
