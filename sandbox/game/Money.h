#pragma once

#include <cstdint>

class TableRow;

/// What things cost and rewards are made of. The first four have these numbers on the wire and in the tables.
enum class Money { none = 0, gold = 1, cash = 2, hearts = 3, beautyMaterials, goldKeys };

/// By its number; refuses what nobody can choose to pay with.
Money moneyOf(int number);

struct Price {
  /// What it takes of that kind of money, 0 when it asks for another.
  int64_t in(Money kind) const { return money == kind ? amount : 0; }

  Money money = Money::none;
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
