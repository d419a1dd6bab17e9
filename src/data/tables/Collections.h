#pragma once

#include <array>
#include <string>

#include "src/data/Table.h"

/// An event in which the player collects things and exchanges them for furniture.
struct CollectData {
  int index = -1;
  int num = -1;    // the number by which the server knows the event
  int start = -1;  // the first and the last day: YYMMDD, or MMDD for an event that returns every year
  int end = -1;
  // The next five lists have an entry for each reward.
  std::array<int, 6> reward = {-1, -1, -1, -1, -1, -1};  // number of the furniture that the player gets
  std::array<std::string, 6> rewardname;
  std::array<int, 6> rewardvalue = {-1, -1, -1, -1, -1, -1};  // the price in collected things
  std::array<int, 6> cash{};                                  // the price in cash
  std::array<int, 6> pop = {-1, -1, -1, -1, -1, -1};          // the popularity that the furniture gives the shop
  std::string title;
  std::string subject;      // a sentence that says what to do
  std::string item;         // what the collected things are called
  std::string notice;       // the text above the list of friends who can be asked for things
  std::string list_button;  // the text of the button that asks a friend
  std::string ui_button;    // the text of the button that opens this list
  std::string message;      // not used
  // How many things the player gets for writing to a friend. The four numbers are for a friend who plays every day,
  // one who hasn't played for two days, one who hasn't played for five days, and one who doesn't have the game.
  std::array<int, 4> rewardcount{};
};

class CollectDataManager : public Table<CollectData, CollectDataManager> {
 public:
  CollectDataManager();
  const CollectData* getItemByID(int number) const { return first(&CollectData::num, number); }
  /// The collections that run today, by the device's date.
  List getListCollect() const;
};
