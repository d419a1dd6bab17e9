#pragma once

#include <array>
#include <string>

#include "src/data/Table.h"

/// An event of some weeks: the player collects things and exchanges them for one of six rewards.
struct CollectData {
  int index = -1;
  int num = -1;
  int start = -1;  // `start` and `end` form a Season
  int end = -1;
  std::array<int, 6> reward = {-1, -1, -1, -1, -1, -1};
  std::array<std::string, 6> rewardname;
  std::array<int, 6> rewardvalue = {-1, -1, -1, -1, -1, -1};
  std::array<int, 6> cash{};
  std::array<int, 6> pop = {-1, -1, -1, -1, -1, -1};
  std::string title;
  std::string subject;
  std::string item;
  std::string notice;
  std::string list_button;
  std::string ui_button;
  std::string msg;
  std::array<int, 4> rewardcount{};
};

class CollectDataManager : public Table<CollectData, CollectDataManager> {
 public:
  CollectDataManager();
  const CollectData* getItemByID(int number) const { return first(&CollectData::num, number); }
  /// The collections that run today, by the device's date.
  List getListCollect() const;
};
