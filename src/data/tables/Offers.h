#pragma once

#include <string>
#include <vector>

#include "src/app/Money.h"
#include "src/data/Table.h"

/// A pack of cash, sold for real money.
struct CashData {
  int index = -1;  // number of the row in the table, from 0
  std::string Name;
  float Won = -1;  // the price in won
  int cashAmount = -1;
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
  int goldAmount = -1;
  int cashPrice = -1;
};

class GoldDataManager : public Table<GoldData, GoldDataManager> {
 public:
  GoldDataManager();
};

/// Something that the player gets in addition when buying cash.
struct Present {
  enum Type { cash = 0, furniture = 1, material = 2, hearts = 3, goldKeys = 8, cleaning = 9 };

  int type = cash;
  int target = 0;  // the number of the furniture or material; for cash, the number of the picture that is shown
  int amount = 0;  // for `cleaning`, how many days the service lasts (AllCleanData)
  std::string name{};
};
using Presents = std::vector<Present>;

/// An offer of the daily sale. It contains a pack of cash and up to three presents, and costs less than usual. It is
/// valid for one day.
struct DailySaleData {
  int index = -1;
  int code = -1;      // which pack of cash it is: its row in the table of packs, from 1
  int level = -1;     // the player's level for which the offer is meant
  int pnum = -1;      // which of the three offers for this level it is, from 1 to 3
  std::string name1;  // the names of the three presents
  std::string name2;
  std::string name3;
  int oricost = -1;   // the usual price, in won
  int salecost = -1;  // today's price, in won
  // What the three presents are. See the members of Present.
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
  /// Returns one of the three offers for a level, or null. `offer` is a number from 1 to 3.
  const DailySaleData* getItemByIndex(int level, int offer) const;
};

/// The two presents for a player who buys cash for the first time in a month.
struct MonthSaleData {
  int index = -1;  // number of the row in the table, from 0
  int level = -1;  // the player's lowest level for these presents
  std::string name1;
  std::string name2;
  int target1 = -1;
  int target2 = -1;
  int type1 = -1;
  int type2 = -1;
  int amount1 = -1;
  int amount2 = -1;

  Presents presents() const { return {{type1, target1, amount1, name1}, {type2, target2, amount2, name2}}; }
};

class MonthSaleDataManager : public Table<MonthSaleData, MonthSaleDataManager> {
 public:
  MonthSaleDataManager();
  const MonthSaleData* getItemByIndex(int index) const { return first(&MonthSaleData::index, index); }
  /// The presents for a player at this level, or null if there are none.
  const MonthSaleData* bonusForLevel(int level) const;
};

/// An extension that the player can buy. It allows the player to ask one more friend for a part-time job at the same
/// time.
struct AlbaReqExtendData {
  int index = -1;
  int no = -1;  // number of the offer
  Money currency = Money::nothing;
  int cost = -1;
  std::string name;
  std::string picture;
};

class AlbaReqExtendDataManager : public Table<AlbaReqExtendData, AlbaReqExtendDataManager> {
 public:
  AlbaReqExtendDataManager();
  const AlbaReqExtendData* getItemByID(int number) const { return first(&AlbaReqExtendData::no, number); }
};
