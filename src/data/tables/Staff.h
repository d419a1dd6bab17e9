#pragma once

#include <array>
#include <string>

#include "src/data/Price.h"
#include "src/data/Table.h"

/// Somebody who can be hired as a clerk.
struct NpcData {
  NpcData() { clothes.fill(-1); }

  int index = -1;  // number of the row in the table, from 0
  int npc_id = -1;
  std::string nickname;
  int gender = 2;     // 0 for a woman, 1 for a man
  int levelcap = -1;  // the player's level from which the clerk can be hired
  Money cost_type = Money::nothing;
  int cost_gold = -1;
  int cost_cash = -1;
  int like_item = -1;  // not used
  int gift_gage = -1;  // not used
  std::array<int, 3> tip = {-1, -1,
                            -1};  // what a customer may give in addition: gold, experience; the third isn't used
  std::array<int, 13> clothes;    // the clothes that the clerk brings, one for each part of the body
  int SortNum = -1;               // the order in the list of clerks
  bool kind = false;              // true for a special clerk, who only stays for some days
  int BonusValue = 0;             // percent more gold for the clerk's work
  int Time = 0;                   // for how many days a special clerk stays

  Price price() const { return {cost_type, cost_type == Money::cash ? cost_cash : cost_gold}; }
};

class NpcManager : public Table<NpcData, NpcManager> {
 public:
  NpcManager();
  const NpcData* getItemByNpcID(int id) const { return first(&NpcData::npc_id, id); }
  /// Sorted by SortNum.
  List getSortList() const;
};

/// A present that the player can give to a clerk.
struct NpcGiftData {
  int index = -1;  // number of the row in the table, from 0
  int CollectionID = 0;
  std::string picture;
  std::string name;
};

class NpcGiftManager : public Table<NpcGiftData, NpcGiftManager> {
 public:
  NpcGiftManager();
  const NpcGiftData* getItemByID(int id) const { return first(&NpcGiftData::CollectionID, id); }
};

/// What a clerk says about a gift. There are texts for ordinary, good and bad gifts: two turns of three lines each.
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

/// A part-time job, which a friend can do in the player's shop.
struct TrainingData {
  int index = -1;  // number of the row in the table, from 0
  int TrainningNum = -1;
  std::string TrainningName;
  std::string TrainningImage;
  int SetNum = -1;      // the licence set by which the player gets this job
  int RewardType = -1;  // 0 gold, otherwise experience
  int Value1 = -1;      // the reward if the job has grade 1; the next ones are for grades 2 to 5
  int Value2 = -1;
  int Value3 = -1;
  int Value4 = -1;
  int Value5 = -1;
  int Price = -1;  // what it costs to offer this job in the shop
  int Time = -1;   // how long the work takes, in hours
  Money Pricetype = Money::nothing;
  int level = -1;    // the player's level that it needs
  int SortNum = -1;  // the order in the list of jobs

  mutable int sortMark = 0;  // a LicenseSetInven::Mark, for sorting the list of jobs
};

class TrainingManager : public Table<TrainingData, TrainingManager> {
 public:
  TrainingManager();
  const TrainingData* getItemByTrainingNum(int number) const { return first(&TrainingData::TrainningNum, number); }
  List getItemBySetNum(int set) const;
};
