#pragma once

#include <string>

#include "src/data/Table.h"

/// A picture with news for the player, which is shown on certain days.
struct NoticeData {
  int index = -1;   // number of the row in the table, from 0
  int notice = -1;  // number of the notice, from 1 on without gaps
  int start = -1;   // the first and the last day on which it is shown, YYMMDD
  int end = -1;
  std::string img;           // file name of the picture
  std::string url = "none";  // the page that a tap opens
  int reward_type = -1;      // above 0 if the player gets a reward for opening the page
};

class NoticeDataManager : public Table<NoticeData, NoticeDataManager> {
 public:
  NoticeDataManager();
  const NoticeData* getItemByID(int number) const { return first(&NoticeData::notice, number); }
  List getTodayList() const {
    return where([today = ZupUtility::getToday()](const NoticeData& notice) {
      return notice.start <= today && today <= notice.end;
    });
  }
};

/// A service that the shop can offer as soon as the player has reached a level and, after that, has earned some
/// experience.
struct NewServiceData {
  int index = -1;  // number of the row in the table, from 0
  int level = -1;
  int experience = -1;
  std::string picture;
  enum { notYet, due, shown } state = notYet;  // of the announcement
};

/// Announces each service once. Experience makes it due, and then the play scene shows it.
class NewServiceDataManager : public Table<NewServiceData, NewServiceDataManager> {
 public:
  NewServiceDataManager();
  /// Called when the player's experience has changed. Returns true if that makes another service due.
  bool IsPopUpNewService(int level, int64_t experience);
  /// Returns the level of the service to show now, and counts it as shown. 0 for none.
  int GetLevelNewService();
  /// Called when a session starts. The services that the player has already reached aren't announced again.
  void markReachedAsShown(int level, int64_t experience);
  /// Called when the player signs out, because the next player has to see all announcements.
  void clearPlayerData();

 private:
  bool isAnnouncementDue_ = false;
};

/// The levels that small balloons over the main menu's buttons show. They are only shown, and lock nothing.
struct SubMenuCapData {
  static SubMenuCapData* getInstance();
  SubMenuCapData();

  int shop = 0;
  int employee = 0;
  int license = 0;
  int mtrlshop = 0;
  int cash = 0;
  int training = 0;  // part-time jobs
  int op = 0;        // not used
};

struct SoundData {
  std::string fileName;  // without the file extension
  int SoundNum = -1;
};

/// All sound effects. ZupSoundManager plays them by their numbers.
class SoundManager : public Table<SoundData, SoundManager> {
 public:
  SoundManager();
  const SoundData* getItemByID(int number) const { return first(&SoundData::SoundNum, number); }
};
