#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "src/app/Money.h"
#include "src/ui/EdgedLabel.h"

/// Shows at the top of a screen how much gold, cash and so on the player has. It updates itself:
///
///   addChild(new Purse({Money::gold, Money::cash, Money::hearts}));
class Purse : public Node {
 public:
  /// `shown` may contain only one of hearts, beauty products and gold keys, because they all have the same place.
  explicit Purse(const std::vector<Money>& shown);

  void onEnter() override;
  /// Leaves out this much of the player's gold, so that the number doesn't reveal a prize too early.
  void conceal(int64_t gold) { concealed_ = gold; }

 private:
  void refresh();
  std::string amountOf(Money money) const;

  std::vector<std::pair<Money, Ptr<EdgedLabel>>> labels_;
  int64_t concealed_ = 0;
};
