#pragma once

#include <string>
#include <vector>

#include "src/app/Money.h"
#include "src/data/Table.h"

/// A pack of cash, sold for real money.
struct CashData {
  int index = -1;  // number of the row in the table, from 0
  std::string Name;
  float Won = -1;       // the price in real money
  int cashAmount = -1;  // how much cash it contains
};

class CashDataManager : public Table<CashData, CashDataManager> {
 public:
  CashDataManager();
  const CashData* getItemByIdx(int index) const { return first(&CashData::index, index); }
};

/// A pack of gold, sold for cash.
struct GoldData {
  int index = -1;  // number of the row in the table, from 0
  std::string Name;
  int goldAmount = -1;  // how much gold it contains
  int cashPrice = -1;
};

class GoldDataManager : public Table<GoldData, GoldDataManager> {
 public:
  GoldDataManager();
};

/// Something that the player gets together with cash.
struct Present {
  enum Type { cash = 0, furniture = 1, material = 2, hearts = 3, goldKeys = 8, cleaning = 9 };

  int type = cash;
  int target = 0;  // which furniture or material; for cash, number of the picture that is shown
  int amount = 0;  // for `cleaning`, the number of days
  std::string name{};
};
using Presents = std::vector<Present>;

/// The daily sale: a pack of cash, with up to three things in addition, that is cheaper for one day.
struct DailySaleData {
  int index = -1;  // number of the row in the table, from 0
  int code = -1;   // which pack of cash it is: its row in the table of packs, from 1
  int level = -1;
  int pnum = -1;  // which of the level's offers it is, from 1 to 3
  std::string name1;
  std::string name2;
  std::string name3;
  int oricost = -1;   // the usual price
  int salecost = -1;  // the price for today
  // What the three things are: the members of a Present
  int target1 = -1;
  int target2 = -1;
  int target3 = -1;
  int type1 = -1;
  int type2 = -1;
  int type3 = -1;
  int amount1 = -1;
  int amount2 = -1;
  int amount3 = -1;

  Presents presents() const;
};

class DailySaleDataManager : public Table<DailySaleData, DailySaleDataManager> {
 public:
  DailySaleDataManager();
  /// `offer` is `pnum`.
  const DailySaleData* getItemByIndex(int level, int offer) const;
};

/// What the player gets in addition to the first pack of cash that he buys in a month.
struct MonthSaleData {
  int index = -1;  // number of the row in the table, from 0
  int level = -1;
  std::string name1;
  std::string name2;
  int target1 = -1;
  int target2 = -1;
  int type1 = -1;
  int type2 = -1;
  int amount1 = -1;  // how much of the first thing
  int amount2 = -1;  // how much of the second thing

  Presents presents() const { return {{type1, target1, amount1, name1}, {type2, target2, amount2, name2}}; }
};

class MonthSaleDataManager : public Table<MonthSaleData, MonthSaleDataManager> {
 public:
  MonthSaleDataManager();
  const MonthSaleData* getItemByIndex(int index) const { return first(&MonthSaleData::index, index); }
  /// The bonus with the highest `level` that isn't above this one, or null.
  const MonthSaleData* bonusForLevel(int level) const;
};

/// Something that the player can buy: with it, he can ask more friends for part-time jobs at the same time.
struct AlbaReqExtendData {
  int index = -1;  // number of the row in the table, from 0
  int no = -1;     // number of the offer
  Money currency = Money::nothing;
  int cost = -1;
  std::string name;
  std::string picture;  // file name of the picture
};

class AlbaReqExtendDataManager : public Table<AlbaReqExtendData, AlbaReqExtendDataManager> {
 public:
  AlbaReqExtendDataManager();
  const AlbaReqExtendData* getItemByID(int number) const { return first(&AlbaReqExtendData::no, number); }
};
