#pragma once

#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "src/data/Table.h"

/// The class of a shop, which depends on the player's level.
struct ShopClassData {
  int index = -1;
  int step = -1;  // number of the class
  std::string stepname;
  std::string serviceText;             // not used
  int start = -1;                      // the first of the player's levels with this class
  int end = -1;                        // the last of these levels
  bool skillok = false;                // whether the shop can offer a new service from the next class on
  std::string skill;                   // the name of that service
  std::string shopPicture;             // not used
  Color labelColor = {213, 213, 213};  // the color of `stepname`
};

class ShopClassManager : public Table<ShopClassData, ShopClassManager> {
 public:
  ShopClassManager();
  /// The class of a shop whose owner has this level, or null.
  const ShopClassData* getItemByLevel(int level) const;
};

/// What friends say in the window with the shop classes when the player has the level `lvl`.
struct ShopClassMentData {
  int index = -1;
  int lvl = -1;
  std::vector<std::string> ment;       // remarks of friends who have the same level
  std::vector<std::string> ment_low;   // remarks of friends who have a lower level
  std::vector<std::string> ment_high;  // remarks of friends who have a higher level
};

/// Whether the friend who makes a remark has a lower level than the player, the same or a higher one.
enum SHOPCLASS_MENT_TYPE { friendAtLowerLevel = 1, friendAtSameLevel = 2, friendAtHigherLevel = 3 };

class ShopClassMentManager : public Table<ShopClassMentData, ShopClassMentManager> {
 public:
  ShopClassMentManager();
  /// Chooses one of these remarks at random. `level` is the player's. Returns an empty text if there is no remark.
  std::string getRandomMentByLevel(int level, SHOPCLASS_MENT_TYPE type) const;
};
