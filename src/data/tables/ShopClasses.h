#pragma once

#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "src/data/Table.h"

/// The class of a shop: its name for a range of levels, and what it unlocks.
struct ShopClassData {
  int index = -1;
  int step = -1;  // number of the class
  std::string stepname;
  std::string service;
  int start = -1;        // the first of the player's levels with this class
  int end = -1;          // the last one
  bool skillok = false;  // whether the class unlocks a service
  std::string skill;     // the name of that service
  std::string shopimg;   // not used
  Color labelColor = {213, 213, 213};
};

class ShopClassManager : public Table<ShopClassData, ShopClassManager> {
 public:
  ShopClassManager();
  const ShopClassData* getItemByLevel(int level) const;
};

/// What other shop owners say about a shop. That depends on how its level compares with theirs.
struct ShopClassMentData {
  int index = -1;
  int lvl = -1;
  std::vector<std::string> ment;       // for SHOPCLASS_MENT_SAME
  std::vector<std::string> ment_low;   // for SHOPCLASS_MENT_LOW
  std::vector<std::string> ment_high;  // for SHOPCLASS_MENT_HIGH
};

enum SHOPCLASS_MENT_TYPE { SHOPCLASS_MENT_LOW = 1, SHOPCLASS_MENT_SAME = 2, SHOPCLASS_MENT_HIGH = 3 };

class ShopClassMentManager : public Table<ShopClassMentData, ShopClassMentManager> {
 public:
  ShopClassMentManager();
  /// Returns an empty text if there is nothing to say.
  std::string getRandomMentByLevel(int level, SHOPCLASS_MENT_TYPE type) const;
};
