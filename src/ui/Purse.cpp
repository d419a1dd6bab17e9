#include "src/ui/Purse.h"

#include "engine/Timers.h"
#include "src/app/groupDigits.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/ui/uiutil.h"

namespace {

/// The right end and the greatest width of a number, in points.
struct Place {
  float end, width;
};
Place placeOf(Money money) {
  switch (money) {
    case Money::gold: return {392.5f, 70};
    case Money::cash: return {438.5f, 27};
    default: return {288.5f, 30};
  }
}

}  // namespace

Purse::Purse(const std::vector<Money>& shown) {
  for (const Money money : shown) {
    auto* label = new OutlinedLabel(10);
    label->setAnchor({1, 0.5f});
    label->setPosition({placeOf(money).end, 303.5f});
    addChild(label);
    labels_.emplace_back(money, label);
  }
}

void Purse::onEnter() {
  refresh();
  timers::every(0, {this, &Purse::refresh});
}

/// For gold keys, the text also shows how many the player can have.
std::string Purse::amountText(Money money) const {
  const std::string amount = groupDigits(ownedAmount(money) - (money == Money::gold ? hiddenGold_ : 0));
  return money == Money::goldKeys ? amount + "/" + std::to_string(player().goldKeyMaximum) : amount;
}

void Purse::refresh() {
  for (const auto& [money, label] : labels_) {
    label->setText(amountText(money));
    uiutil::fitText(label, placeOf(money).width);
  }
}
