#pragma once

#include <array>
#include <string>

#include "src/data/Price.h"
#include "src/data/Table.h"

/// Somebody who can be hired as a clerk.
struct NpcData {
  NpcData() { clothes.fill(-1); }

  int index = -1;
  int npc_id = -1;
  std::string nickname;
  int gender = 2;     // 0 for a woman, 1 for a man, 2 if the file doesn't say
  int levelcap = -1;  // the player's level from which the clerk can be hired
  Money cost_type = Money::nothing;
  int cost_gold = -1;
  int cost_cash = -1;
  int like_item = -1;  // not used
  int gift_gage = -1;  // not used
  // The tip that a customer sometimes gives this clerk. The player gets it. The first number is the gold, the second
  // the experience, and the third isn't used.
  std::array<int, 3> tip = {-1, -1, -1};
  std::array<int, 13> clothes;  // what the clerk wears when hired: a CharacItemsData::Type for each part of the body
  int SortNum = -1;             // the order in the list of clerks
  bool kind = false;            // true for a special clerk, who only stays for some days
  int BonusValue = 0;           // how many percent more gold a special clerk earns
  int Time = 0;                 // for how many days a special clerk stays

  Price price() const { return {cost_type, cost_type == Money::cash ? cost_cash : cost_gold}; }
};

class NpcManager : public Table<NpcData, NpcManager> {
 public:
  NpcManager();
  const NpcData* getItemByNpcID(int id) const { return first(&NpcData::npc_id, id); }
  /// All clerks, sorted by SortNum.
  List getSortList() const;
};

/// A present that the player can give to a clerk.
struct NpcGiftData {
  int index = -1;
  int CollectionID = 0;
  std::string picture;
  std::string name;
};

class NpcGiftManager : public Table<NpcGiftData, NpcGiftManager> {
 public:
  NpcGiftManager();
  const NpcGiftData* getItemByID(int id) const { return first(&NpcGiftData::CollectionID, id); }
};

/// What a clerk says about a gift that the clerk doesn't mind (`normal`), loves (`good`) or dislikes (`bad`). The
/// clerk speaks twice, and says three lines each time. The game doesn't use these texts.
struct NpcGiftMentData {
  using Lines = std::array<std::array<std::string, 3>, 2>;

  int NPC_id = -1;
  std::string giftName;
  Lines normal;
  Lines good;
  Lines bad;
};

class CNpcMentDataManager : public Table<NpcGiftMentData, CNpcMentDataManager> {
 public:
  CNpcMentDataManager();
  const NpcGiftMentData* getItemByID(int npc) const { return first(&NpcGiftMentData::NPC_id, npc); }
};

/// A part-time job that friends can do in the player's shop.
struct TrainingData {
  int index = -1;
  int TrainningNum = -1;
  std::string TrainningName;
  std::string TrainningImage;
  int SetNum = -1;      // the player can offer this job after learning a licence of this set
  int RewardType = -1;  // 0 gold, otherwise experience
  int Value1 = -1;      // the amount of the reward for a job of grade 1; Value2 to Value5 are for grades 2 to 5
  int Value2 = -1;
  int Value3 = -1;
  int Value4 = -1;
  int Value5 = -1;
  int Price = -1;  // what the player pays once to offer this job in the shop
  int Time = -1;   // how long the work takes, in hours
  Money Pricetype = Money::nothing;
  int level = -1;    // not used
  int SortNum = -1;  // the order in the list of jobs

  mutable int sortMark = 0;  // a LicenseSetInven::Mark, for sorting the list of jobs
};

class TrainingManager : public Table<TrainingData, TrainingManager> {
 public:
  TrainingManager();
  const TrainingData* getItemByTrainingNum(int number) const { return first(&TrainingData::TrainningNum, number); }
  /// The jobs that belong to a licence set.
  List getItemBySetNum(int set) const;
};
