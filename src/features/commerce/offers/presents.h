#pragma once

#include "src/data/tables/Offers.h"

/// The presents that come with a purchase of cash. The game knows them itself, so that it can tell the player about
/// all of them, even if the server doesn't list them.
namespace presents {

Presents ofFirstPurchase();
/// The presents for the first purchase of the month. Empty if the player has already bought cash this month.
Presents ofMonthSale();
/// The presents in today's sale. `saleNumber` is 0 if the purchase isn't a sale.
Presents ofDailySale(int saleNumber);

int amountOf(Present::Type type, const Presents& presents);
/// Lists the presents in one text: "하트 80개, 황금열쇠 18개, 자동 청소 3일". Cash is left out, because it is counted
/// together with the cash that was bought.
std::string toText(const Presents& presents);

}  // namespace presents
