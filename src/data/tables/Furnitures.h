#pragma once

#include <string>

#include "src/app/FurnitureKind.h"
#include "src/app/Money.h"
#include "src/data/Table.h"

/// A piece of furniture as the shop sells it.
struct FurnitureData {
  int index = 0;
  int ObjectNum = 0;  // the number by which the game and the server know it
  int ImgNum = 0;     // the number in the names of its pictures
  int kind = -1;      // a furniture::Kind
  int Tile = 0;       // how many tiles it covers; 0 also means 1
  int Level = 0;      // the player's level from which it is sold
  Money Price_type = Money::nothing;
  int Price = 0;       // in gold
  int Price_cash = 0;  // in cash
  int heart = 0;       // the price in hearts
  int Sell = 0;        // the gold that the player gets for selling it
  int Capa = 0;        // for a cabinet, how many beauty products it can hold
  int Time = 0;        // for a sales stand, the seconds until its goods are sold
  int Award = 0;       // for a sales stand, the gold that it earns in that time
  int learnXP = 0;     // the experience for buying it
  int POP = 0;         // popularity
  std::string Name;
  int view = 0;  // 0 if the shop lists it
  int SortNum = 0;
  int heartsort = 0;  // 0 when it is not sold for hearts
  int frame = 0;      // the number of pictures of its animation
  int New = 0;        // 1 if the shop marks it as new
  bool Special_F = false;
  int FrameTime = 200;  // milliseconds for each picture
  int DelayTime = 0;    // milliseconds before the animation starts again
  int partition = 0;    // 1 for partitions
  int sale_f = -1;      // the discount that its card shows, in tens of percent

  int firstSortKey = -1;  // the first key for sorting: the player's level for new pieces, SortNum for all others
};

class FurnituresManager : public Table<FurnitureData, FurnituresManager> {
 public:
  FurnituresManager();
  const FurnitureData* getItemByID(int number) const { return first(&FurnitureData::ObjectNum, number); }
  /// The furniture that a level unlocks. The first function leaves out floors, walls and the like.
  List getListByLevel(int level) const;
  List getListAllByLevel(int level) const;

  /// Partitions have their own tab, although their kind is floor decoration.
  static constexpr int partitionTab = furniture::partition;
  static bool isOfTab(const FurnitureData& piece, int tab);
  /// What the decoration shop sells for gold and cash.
  List getListByKind(int tab, bool onlyNew, bool onlySpecial) const;
  /// What the decoration shop sells for this currency.
  List getListByKind(int tab, Money money, bool onlyNew) const;
};
