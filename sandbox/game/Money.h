#pragma once

#include <cstdint>

#include "src/app/Money.h"

class TableRow;

/// Converts a number from a request or a table. Refuses the request unless it is 0 (nothing), gold, cash or hearts.
Money toMoney(int number);

struct Price {
  /// The amount if the price is in this currency, otherwise 0.
  int64_t amountIn(Money kind) const { return money == kind ? amount : 0; }

  Money money = Money::nothing;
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
