#pragma once

#include <cstdint>

#include "src/app/Money.h"

class TableRow;

/// Converts a currency's number from a request or a table: 0 for nothing, 1 for gold, 2 for cash, 3 for hearts.
/// Refuses the request if the number is another one.
Money toMoney(int number);

/// What something costs, in one currency.
struct Price {
  /// The amount if the price is in this currency, otherwise 0.
  int64_t amountIn(Money wantedCurrency) const { return currency == wantedCurrency ? amount : 0; }

  Money currency = Money::nothing;
  int64_t amount = 0;
};

/// The names of a table's columns for prices in gold, cash and hearts.
struct PriceColumns {
  const char* gold;
  const char* cash;
  const char* hearts = nullptr;
};

/// Returns the row's price in this currency. Refuses the request if the table has no column for it.
Price priceIn(Money money, const TableRow& row, const PriceColumns& columns);
