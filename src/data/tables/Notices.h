#pragma once

#include <string>

#include "src/data/Table.h"

/// A picture with news for the player, which is shown on certain days.
struct NoticeData {
  int index = -1;
  int notice = -1;  // from 1 to the number of notices
  int start = -1;   // YYMMDD, both days included
  int end = -1;
  std::string img;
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

/// A service that opens at a certain level, when the player has a certain experience.
struct NewServiceData {
  int index = -1;
  int level = -1;
  int exp = -1;
  std::string img;
  enum { notYet, due, shown } state = notYet;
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
  /// Called when the player leaves, because the next one has to see all announcements.
  void clearPlayerData();

 private:
  bool isAnnouncementDue_ = false;
};

/// The levels that open the buttons of the sub-menus.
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
  std::string SoundFile;  // without the file extension
  int SoundNum = -1;
};

/// The names of the sounds. ZupSoundManager plays them.
class SoundManager : public Table<SoundData, SoundManager> {
 public:
  SoundManager();
  const SoundData* getItemByID(int number) const { return first(&SoundData::SoundNum, number); }
};
