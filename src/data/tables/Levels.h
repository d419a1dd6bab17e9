#pragma once

#include <array>
#include <string>

#include "src/data/Table.h"

struct LevelData {
  int index = -1;
  int level = -1;
  int expMAX = -1;  // the experience with which the player reaches the next level
};

/// The player's levels from which the shop can offer hair, make-up, nail and body care services.
struct JobLevelData {
  int hair = -1;
  int makeup = -1;
  int nail = -1;
  int body = -1;
};

class LevelDataManager : public Table<LevelData, LevelDataManager> {
 public:
  LevelDataManager();
  const LevelData* getItemByLevel(int level) const { return first(&LevelData::level, level); }
  /// `jobFamily` is 0 for hair, 1 for make-up, 2 for nails and 3 for body care. Returns -1 for any other number.
  int getJobLevel(int jobFamily) const;

 private:
  JobLevelData jobLevels_;
};

/// How many clerks and how many pieces of each kind of furniture the shop may have at a level of the player.
struct LevelCapData {
  int index = -1;
  int level = -1;
  int Npc = -1;         // clerks
  int extensions = -1;  // not used
  int cut = -1;         // chairs for haircuts
  int shampoo = -1;
  int perm = -1;
  int nail = -1;
  int makeup = -1;
  int cabinets = -1;
  int salesStands = -1;
  int sofa = -1;
  int massage = -1;
  int tanning = -1;
  int footcare = -1;
  int spa = -1;
  int henna = -1;
};

class LevelCapManager : public Table<LevelCapData, LevelCapManager> {
 public:
  LevelCapManager();
  const LevelCapData* getItemByLevel(int level) const { return first(&LevelCapData::level, level); }
};

/// What popularity does at a level of the player. It is counted in points, which furniture and clothes bring.
struct PopularityData {
  int level = 0;
  int maxPoints = 0;                // further points have no effect
  int secondsBetweenCustomers = 0;  // in a shop that has `maxPoints`
};

class PopularityManager : public Table<PopularityData, PopularityManager> {
 public:
  PopularityManager();
  const PopularityData* getItemByLevel(int level) const { return first(&PopularityData::level, level); }
};

/// The texts that congratulate the player on reaching a level.
struct LevelUpMentData {
  int index = -1;
  int level = -1;
  std::string firstLine;
  std::string secondLine;
};

class LevelUpMentManager : public Table<LevelUpMentData, LevelUpMentManager> {
 public:
  LevelUpMentManager();
  const LevelUpMentData* getItemByID(int level) const { return first(&LevelUpMentData::level, level); }
};

/// Despite its name, this struct only holds one list.
struct GameDataManager {
  /// How much gold each customer pays in addition if the clerks work with licences of the same set. The index is
  /// ShopStyle::state (NGameData.h).
  static constexpr std::array<int, 8> getBonusList() { return {0, 1, 5, 10, 15, 30, 40, 50}; }
};
