#include "sandbox/game/Money.h"

#include <cstdlib>

#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"

Money moneyOf(int number) {
  const auto money = Money{number};
  if (money < Money::nothing || money > Money::hearts) throw Refusal(Refusal::wrong, "nobody pays with that");
  return money;
}

Price priceIn(Money money, const TableRow& row, const PriceColumns& columns) {
  const char* column = money == Money::gold     ? columns.gold
                       : money == Money::cash   ? columns.cash
                       : money == Money::hearts ? columns.hearts
                                                : nullptr;
  if (!column) throw Refusal(Refusal::wrong, "it isn't sold for that");
  return {money, std::atoll(row.text(column).c_str())};
}
