#pragma once

#include <cstdint>

#include "src/app/Money.h"

class TableRow;

/// By its number; refuses what nobody can choose to pay with.
Money moneyOf(int number);

struct Price {
  /// What it takes of that kind of money, 0 when it asks for another.
  int64_t in(Money kind) const { return money == kind ? amount : 0; }

  Money money = Money::nothing;
  int64_t amount = 0;
};

/// Where a table keeps its prices in gold, cash and hearts.
struct PriceColumns {
  const char* gold;
  const char* cash;
  const char* hearts = nullptr;
};

/// What the row asks of somebody who pays with that; refuses what the table has no price in.
Price priceIn(Money money, const TableRow& row, const PriceColumns& columns);
