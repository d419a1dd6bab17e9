#pragma once

#include "src/data/tables/Offers.h"

/// What comes with a payment besides its cash, by the tables: so he hears of all of it, however little a server says.
namespace presents {

/// For those who have never bought anything.
Presents ofFirstPurchase();
/// With the month's first purchase; nothing after it.
Presents ofTheMonth();
/// With today's sale, by its number; nothing for 0.
Presents ofTheDay(int sale);

/// How much there is of one type, whichever brings it.
int amountOf(Present::Type type, const Presents& presents);
/// All of them, as one reads them out: "하트 80개, 황금열쇠 18개, 자동 청소 3일". Cash is counted with what was
/// bought.
std::string listed(const Presents& presents);

}  // namespace presents
