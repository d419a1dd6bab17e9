#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

/// One thing that the shops for cash, gold and useful things sell: what its box tells, and what a tap on it does.
struct Goods {
  enum Kind { cash, gold, cleaning, jobRequests };
  enum Presents { none, ofTheMonth, ofTheFirstPurchase };

  Kind kind = cash;
  int step = 1;  // from the smallest on
  std::string picture;
  std::string name;
  std::string amount;        // what comes
  int64_t price = 0;         // in won for cash, and in cash for everything else
  int bonus = 0;             // how many percent more it gives for the same money than the smallest
  Presents presents = none;  // that come with it
  std::function<void()> choose;
};

/// What is on sale, in the order of the tables.
namespace goods {

using List = std::vector<Goods>;

List cashForOneself();
/// For the friend who is being visited.
List cashForFriend();
List gold();
List cleaners();
List jobRequests();

}  // namespace goods
