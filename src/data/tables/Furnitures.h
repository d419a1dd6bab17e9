#pragma once

#include <string>

#include "src/app/FurnitureKind.h"
#include "src/app/Money.h"
#include "src/data/Table.h"

/// A piece of furniture as the shop sells it.
struct FurnitureData {
  int index = 0;
  int ObjectNum = 0;    // the number by which the game and the server know it
  int imageNumber = 0;  // the number in the names of its pictures
  int kind = -1;        // a furniture::Kind
  int tileCount = 0;    // how many tiles it covers; 0 also means 1
  int requiredLevel = 0;
  Money currency = Money::nothing;
  int goldPrice = 0;
  int cashPrice = 0;
  int heartPrice = 0;
  int resaleGold = 0;          // the gold that the player gets for selling it
  int productCapacity = 0;     // for a cabinet, how many beauty products it can hold
  int Time = 0;                // for a sales stand, the seconds until its goods are sold
  int Award = 0;               // for a sales stand, the gold that it earns in that time
  int purchaseExperience = 0;  // the experience that the player gets for buying it
  int POP = 0;                 // the popularity that it gives the shop
  std::string Name;
  int hiddenFlag = 0;         // 0 if the shop lists it
  int sortNumber = 0;         // the order in the furniture shop
  int heartSortNumber = 0;    // the order among the furniture for hearts; 0 if it isn't sold for hearts
  int frame = 0;              // the number of pictures of its animation
  int newFlag = 0;            // 1 if the shop marks it as new
  bool isSpecial = false;     // whether it is also listed in the tab for special furniture
  int FrameTime = 200;        // milliseconds for each picture
  int pauseMilliseconds = 0;  // milliseconds before the animation starts again
  int partitionFlag = 0;      // 1 for a partition, which divides a room
  int discountTens = -1;      // the discount that its card shows, in tens of percent

  // The furniture shop sorts by this number first. It is normally `sortNumber`, which is usually the level that the
  // furniture needs. For new furniture it is the player's level when the table is read, so that new pieces are listed
  // beside the other furniture for this level.
  int firstSortKey = -1;
};

class FurnituresManager : public Table<FurnitureData, FurnituresManager> {
 public:
  FurnituresManager();
  const FurnitureData* getItemByID(int number) const { return first(&FurnitureData::ObjectNum, number); }
  /// The furniture that is sold from exactly this level on. Doors, floors, walls and decoration are left out.
  List getListByLevel(int level) const;
  /// All furniture that is sold from exactly this level on.
  List getListAllByLevel(int level) const;

  /// Each tab of the furniture shop has the number of a furniture::Kind. Partitions have a tab of their own, although
  /// their kind in the table is floor decoration.
  static constexpr int partitionTab = furniture::partition;
  static bool isInTab(const FurnitureData& piece, int tab);
  /// What a tab of the furniture shop sells for gold and cash.
  List getListByKind(int tab, bool onlyNew, bool onlySpecial) const;
  /// What a tab of the furniture shop sells for this currency.
  List getListByKind(int tab, Money money, bool onlyNew) const;
};
