#pragma once

#include <array>
#include <string>

#include "src/data/Table.h"

struct LevelData {
  int index = -1;
  int level = -1;
  int expMAX = -1;  // the experience that leads to the next level
};

/// The player's level that is needed for each family of jobs.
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
  /// The level that a job needs: hair, makeup, nail and body care are families 0 to 3; -1 for any other.
  int getJobLevel(int jobFamily) const;

 private:
  JobLevelData jobLevels_;
};

/// How many clerks and how much of each furniture a shop may have at a level.
struct LevelCapData {
  int index = -1;
  int level = -1;
  int Npc = -1;
  int expend = -1;  // number of extensions of the shop
  int cut = -1;
  int shampoo = -1;
  int perm = -1;
  int nail = -1;
  int makUp = -1;
  int capa = -1;    // cabinets
  int seller = -1;  // sales stands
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

/// The popularity of a shop at a level.
struct PopularityData {
  int level = 0;
  int max = 0;      // the most points that count
  int respawn = 0;  // seconds between customers in a shop with that many points
};

class PopularityManager : public Table<PopularityData, PopularityManager> {
 public:
  PopularityManager();
  const PopularityData* getItemByLevel(int level) const { return first(&PopularityData::level, level); }
};

/// The texts that announce a level.
struct LevelUpMentData {
  int index = -1;
  int level = -1;
  std::string ment1;  // the first line
  std::string ment2;  // the second line
};

class LevelUpMentManager : public Table<LevelUpMentData, LevelUpMentManager> {
 public:
  LevelUpMentManager();
  const LevelUpMentData* getItemByID(int level) const { return first(&LevelUpMentData::level, level); }
};

/// The bonus for a shop's style, in percent. The index is ShopStyle::state. Despite its
/// name, this struct manages nothing.
struct GameDataManager {
  static constexpr std::array<int, 8> getBonusList() { return {0, 1, 5, 10, 15, 30, 40, 50}; }
};
