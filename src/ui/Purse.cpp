#include "src/ui/Purse.h"

#include "engine/Timers.h"
#include "src/app/Places.h"
#include "src/data/Price.h"
#include "src/ui/uiutil.h"

namespace {

/// Where the number ends, and how far it may reach to the left.
struct Place {
  float end, width;
};
Place placeOf(Money money) {
  switch (money) {
    case Money::gold: return {392.5f, 68};
    case Money::cash: return {438.5f, 26};
    default: return {288.5f, 30};
  }
}

}  // namespace

Purse::Purse(const std::vector<Money>& shown) {
  constexpr Color grey{214, 214, 214};
  for (const Money money : shown) {
    auto* label = new Label("", fontFile, 10, grey);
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

void Purse::refresh() {
  for (const auto& [money, label] : labels_) {
    label->setText(std::to_string(owned(money)));
    uiutil::fitText(label, placeOf(money).width);
  }
}
