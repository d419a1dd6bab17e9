#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

/// One article of the cash shops: what its box shows, and what a tap on the box does.
struct ShopArticle {
  enum Kind { cash, gold, cleaning, jobRequests };
  enum IncludedPresents { none, ofMonthSale, ofFirstPurchase };

  Kind kind = cash;
  int packNumber = 1;  // 1 for the smallest pack, 2 for the next larger one
  std::string picture;
  std::string name;
  std::string amount;    // what the player gets, as text
  int64_t price = 0;     // in won for cash, and in cash for everything else
  int bonusPercent = 0;  // how many percent more the player gets for the same money, compared with the smallest pack
  IncludedPresents includedPresents = none;  // the presents that come with a pack of cash
  std::function<void()> onTapped;
};

/// The articles of each page, in the order of the tables.
namespace goods {

using List = std::vector<ShopArticle>;

List cashForPlayer();
/// Cash as a present for the friend who is being visited.
List cashForFriend();
List gold();
List cleaners();  // for friends' shops
/// Extensions with which the player can request one more part-time job at the same time.
List jobRequests();

}  // namespace goods
