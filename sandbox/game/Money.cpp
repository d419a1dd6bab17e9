#include "sandbox/game/Money.h"

#include <cstdlib>

#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"

Money toCurrency(int number) {
  const auto currency = Money{number};
  if (currency < Money::nothing || currency > Money::hearts) throw Refusal(Refusal::invalid, "unknown currency");
  return currency;
}

Price priceIn(Money currency, const TableRow& row, const PriceColumns& columns) {
  const char* column = currency == Money::gold     ? columns.gold
                       : currency == Money::cash   ? columns.cash
                       : currency == Money::hearts ? columns.hearts
                                                   : nullptr;
  if (!column) throw Refusal(Refusal::invalid, "it isn't sold for this currency");
  // Not row.number(), because a price may be too large for an int.
  return {currency, std::atoll(row.text(column).c_str())};
}

Price priceOf(const TableRow& row, const char* currencyColumn, const PriceColumns& columns) {
  const Money currency = toCurrency(row.number(currencyColumn));
  return currency == Money::nothing ? Price{} : priceIn(currency, row, columns);
}
