#pragma once

#include <utility>
#include <vector>

#include "engine/Label.h"
#include "src/app/Money.h"

/// How much the player has of what a screen is about, written into its head. It follows by itself:
///
///   addChild(new Purse({Money::gold, Money::cash, Money::hearts}));
class Purse : public Node {
 public:
  /// Hearts, beauty materials and gold keys have one place.
  explicit Purse(const std::vector<Money>& shown);

  void onEnter() override;

 private:
  void refresh();

  std::vector<std::pair<Money, Ptr<Label>>> labels_;
};
