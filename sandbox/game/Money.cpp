#include "sandbox/game/Money.h"

#include <cstdlib>

#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"

Money toMoney(int number) {
  const auto money = Money{number};
  if (money < Money::nothing || money > Money::hearts) throw Refusal(Refusal::invalid, "unknown currency");
  return money;
}

Price priceIn(Money money, const TableRow& row, const PriceColumns& columns) {
  const char* column = money == Money::gold     ? columns.gold
                       : money == Money::cash   ? columns.cash
                       : money == Money::hearts ? columns.hearts
                                                : nullptr;
  if (!column) throw Refusal(Refusal::invalid, "it isn't sold for this currency");
  return {money, std::atoll(row.text(column).c_str())};
}
