#pragma once

#include <string>
#include <vector>

#include "src/app/Money.h"
#include "src/data/Table.h"

/// A pack of cash, sold for real money.
struct CashData {
  int index = -1;
  std::string Name;
  float Won = -1;  // the price in real money
  int Cash = -1;   // how much cash it contains
};

class CashDataManager : public Table<CashData, CashDataManager> {
 public:
  CashDataManager();
  const CashData* getItemByIdx(int index) const { return first(&CashData::index, index); }
};

/// A pack of gold, sold for cash.
struct GoldData {
  int index = -1;
  std::string Name;
  int Gold = -1;  // how much gold it contains
  int Cash = -1;  // the price in cash
};

class GoldDataManager : public Table<GoldData, GoldDataManager> {
 public:
  GoldDataManager();
};

/// Something that the player gets together with cash.
struct Present {
  enum Type { cash = 0, furniture = 1, material = 2, hearts = 3, goldKeys = 8, cleaning = 9 };

  int type = cash;
  int target = 0;  // number of the furniture or material; for cash, number of the picture
  int amount = 0;  // for `cleaning`, the number of days
  std::string name{};
};
using Presents = std::vector<Present>;

/// The daily sale: three things that cost less together, for one day.
struct DailySaleData {
  int index = -1;
  int code = -1;
  int level = -1;
  int pnum = -1;  // which of the level's offers it is, from 1 to 3
  std::string name1;
  std::string name2;
  std::string name3;
  int oricost = -1;   // the usual price
  int salecost = -1;  // the price for today
  // For each of the three things, the values of a Present
  int target1 = -1;
  int target2 = -1;
  int target3 = -1;
  int type1 = -1;
  int type2 = -1;
  int type3 = -1;
  int value1 = -1;
  int value2 = -1;
  int value3 = -1;

  Presents presents() const;
};

class DailySaleDataManager : public Table<DailySaleData, DailySaleDataManager> {
 public:
  DailySaleDataManager();
  const DailySaleData* getItemByIndex(int level, int offer) const;
};

/// What the player gets in addition to the first purchase of a month.
struct MonthSaleData {
  int index = -1;
  int level = -1;
  std::string name1;
  std::string name2;
  int target1 = -1;
  int target2 = -1;
  int type1 = -1;
  int type2 = -1;
  int value1 = -1;
  int value2 = -1;

  Presents presents() const { return {{type1, target1, value1, name1}, {type2, target2, value2, name2}}; }
};

class MonthSaleDataManager : public Table<MonthSaleData, MonthSaleDataManager> {
 public:
  MonthSaleDataManager();
  const MonthSaleData* getItemByIndex(int index) const { return first(&MonthSaleData::index, index); }
  /// The bonus with the highest `level` that isn't above this one, or null.
  const MonthSaleData* bonusForLevel(int level) const;
};

/// Allows more requests for part-time jobs at the same time.
struct AlbaReqExtendData {
  int index = -1;
  int no = -1;
  Money costtype = Money::nothing;
  int cost = -1;
  std::string name;
  std::string Image;
};

class AlbaReqExtendDataManager : public Table<AlbaReqExtendData, AlbaReqExtendDataManager> {
 public:
  AlbaReqExtendDataManager();
  const AlbaReqExtendData* getItemByID(int number) const { return first(&AlbaReqExtendData::no, number); }
};
