#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "src/app/Money.h"
#include "src/ui/EdgedLabel.h"

/// How much the player has of what a screen is about, written into its head. It follows by itself:
///
///   addChild(new Purse({Money::gold, Money::cash, Money::hearts}));
class Purse : public Node {
 public:
  /// Hearts, beauty materials and gold keys have one place.
  explicit Purse(const std::vector<Money>& shown);

  void onEnter() override;
  /// So much of the player's gold is still a surprise.
  void conceal(int64_t gold) { concealed_ = gold; }

 private:
  void refresh();
  std::string amountOf(Money money) const;

  std::vector<std::pair<Money, Ptr<EdgedLabel>>> labels_;
  int64_t concealed_ = 0;
};
