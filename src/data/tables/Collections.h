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
  // The six rewards: numbers of furniture, names, and what they cost in collected things or in cash. `pop` is the
  // popularity that each of them brings.
  std::array<int, 6> reward = {-1, -1, -1, -1, -1, -1};
  std::array<std::string, 6> rewardname;
  std::array<int, 6> rewardvalue = {-1, -1, -1, -1, -1, -1};
  std::array<int, 6> cash{};
  std::array<int, 6> pop = {-1, -1, -1, -1, -1, -1};
  std::string title;
  std::string subject;
  std::string item;         // what the collected things are called
  std::string notice;       // the text above the list of friends who can be asked for things
  std::string list_button;  // the text of the button that asks a friend
  std::string ui_button;    // the text of the button that leads to that list
  std::string msg;          // not used
  // How many things the player gets for asking a player, a friend who has been away, a friend who has been away for
  // long, and somebody who doesn't play yet.
  std::array<int, 4> rewardcount{};
};

class CollectDataManager : public Table<CollectData, CollectDataManager> {
 public:
  CollectDataManager();
  const CollectData* getItemByID(int number) const { return first(&CollectData::num, number); }
  /// The collections that run today, by the device's date.
  List getListCollect() const;
};
