#pragma once

#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "src/data/Table.h"

/// The class of a shop depends on the player's level: from "small hairdresser" up to famous salons.
struct ShopClassData {
  int index = -1;           // number of the row in the table, from 0
  int step = -1;            // number of the class
  std::string stepname;     // the class as the player reads it
  std::string serviceText;  // not used
  int start = -1;           // the first of the player's levels with this class
  int end = -1;             // the last one
  bool skillok = false;     // whether the shop can offer a new service as soon as it has the next class
  std::string skill;        // the name of that service
  std::string shopPicture;  // not used
  Color labelColor = {213, 213, 213};
};

class ShopClassManager : public Table<ShopClassData, ShopClassManager> {
 public:
  ShopClassManager();
  const ShopClassData* getItemByLevel(int level) const;
};

/// What friends say about the player's shop when the player has the level `lvl`.
struct ShopClassMentData {
  int index = -1;  // number of the row in the table, from 0
  int lvl = -1;
  std::vector<std::string> ment;       // friends at the same level
  std::vector<std::string> ment_low;   // friends at a lower level
  std::vector<std::string> ment_high;  // friends at a higher level
};

/// The friend's level, compared with the player's.
enum SHOPCLASS_MENT_TYPE { SHOPCLASS_MENT_LOW = 1, SHOPCLASS_MENT_SAME = 2, SHOPCLASS_MENT_HIGH = 3 };

class ShopClassMentManager : public Table<ShopClassMentData, ShopClassMentManager> {
 public:
  ShopClassMentManager();
  /// Chooses one of these remarks. Returns an empty text if there is none.
  std::string getRandomMentByLevel(int level, SHOPCLASS_MENT_TYPE type) const;
};
