#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "src/app/Money.h"
#include "src/ui/OutlinedLabel.h"

/// Shows at the top of a screen how much gold, cash and so on the player has. It updates itself:
///
///   addChild(new MoneyDisplay({Money::gold, Money::cash, Money::hearts}));
class MoneyDisplay : public Node {
 public:
  /// `currencies` may contain only one of hearts, beauty products and gold keys, because these are shown at the same
  /// place.
  explicit MoneyDisplay(const std::vector<Money>& currencies);

  void onEnter() override;
  /// Shows this much less gold than the player has. While a mystery box is being opened, the player already owns the
  /// gold in it, but mustn't see that yet.
  void hideGold(int64_t amount) { hiddenGold_ = amount; }

 private:
  void refresh();
  std::string amountText(Money currency) const;

  std::vector<std::pair<Money, Ptr<OutlinedLabel>>> labels_;
  int64_t hiddenGold_ = 0;
};
