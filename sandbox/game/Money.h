#pragma once

#include <cstdint>

#include "src/app/Money.h"

class TableRow;

/// Converts a currency's number from a request or a table: 0 for nothing, 1 for gold, 2 for cash, 3 for hearts.
/// Refuses the request if there is no such currency.
Money toCurrency(int number);

/// What something costs, in one currency.
struct Price {
  int64_t amountIn(Money wantedCurrency) const { return currency == wantedCurrency ? amount : 0; }

  Money currency = Money::nothing;
  int64_t amount = 0;
};

/// The names of a table's columns for prices in gold, cash and hearts. Null if the table has no such column.
struct PriceColumns {
  const char* gold;
  const char* cash;
  const char* hearts = nullptr;
};

/// Returns the price in this currency from a table row. Refuses the request if the table has no column for the
/// currency.
Price priceIn(Money currency, const TableRow& row, const PriceColumns& columns);
/// Returns the price in the row's own currency, whose number is in `currencyColumn`. A row without a currency is
/// free.
Price priceOf(const TableRow& row, const char* currencyColumn, const PriceColumns& columns);
