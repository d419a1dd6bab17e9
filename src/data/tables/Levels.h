#pragma once

#include <array>
#include <string>

#include "src/data/Table.h"

/// The experience that a level needs.
struct LevelData {
  int index = -1;  // number of the row in the table, from 0
  int level = -1;
  int expMAX = -1;  // the experience that leads to the next level
};

/// The player's level from which the clerks can offer hair, make-up, nail and body care services.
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
  /// The level that a family of services needs: 0 for hair, 1 makeup, 2 nails, 3 body care. Returns -1 for any other
  /// number.
  int getJobLevel(int jobFamily) const;

 private:
  JobLevelData jobLevels_;
};

/// How many clerks and how much of each furniture a shop may have at a level.
struct LevelCapData {
  int index = -1;  // number of the row in the table, from 0
  int level = -1;
  int Npc = -1;         // clerks
  int extensions = -1;  // number of extensions of the shop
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

/// The popularity of a shop at a level.
struct PopularityData {
  int level = 0;
  int maxPoints = 0;                // the most points that count
  int secondsBetweenCustomers = 0;  // seconds between customers in a shop with that many points
};

class PopularityManager : public Table<PopularityData, PopularityManager> {
 public:
  PopularityManager();
  const PopularityData* getItemByLevel(int level) const { return first(&PopularityData::level, level); }
};

/// The texts that announce a level.
struct LevelUpMentData {
  int index = -1;  // number of the row in the table, from 0
  int level = -1;
  std::string firstLine;
  std::string secondLine;
};

class LevelUpMentManager : public Table<LevelUpMentData, LevelUpMentManager> {
 public:
  LevelUpMentManager();
  const LevelUpMentData* getItemByID(int level) const { return first(&LevelUpMentData::level, level); }
};

/// The bonus that customers pay for a shop's style, in percent. The index is ShopStyle::state (NGameData.h). Despite
/// its name, this struct manages nothing.
struct GameDataManager {
  static constexpr std::array<int, 8> getBonusList() { return {0, 1, 5, 10, 15, 30, 40, 50}; }
};
