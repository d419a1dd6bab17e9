#pragma once

#include <string>

#include "src/data/Table.h"

/// A picture that tells the player of something, on some days.
struct NoticeData {
  int index = -1;
  int notice = -1;  // from 1 to the number of notices
  int start = -1;   // YYMMDD, both days included
  int end = -1;
  std::string img;
  std::string url = "none";
  int reward_type = -1;
};

class NoticeDataManager : public Table<NoticeData, NoticeDataManager> {
 public:
  NoticeDataManager();
  const NoticeData* getItemByID(int number) const { return first(&NoticeData::notice, number); }
  /// What there is to tell today.
  List getTodayList() const {
    return where([today = ZupUtility::getToday()](const NoticeData& notice) {
      return notice.start <= today && today <= notice.end;
    });
  }
};

/// A service that opens at some experience within a level.
struct NewServiceData {
  int index = -1;
  int level = -1;
  int exp = -1;
  std::string img;
  enum { notYet, due, shown } state = notYet;
};

/// Each service is told of once: experience makes it due, the play scene shows it.
class NewServiceDataManager : public Table<NewServiceData, NewServiceDataManager> {
 public:
  NewServiceDataManager();
  /// Whether this experience has made another one due.
  bool IsPopUpNewService(int level, int64_t experience);
  /// The level of the service to show now; 0 for none.
  int GetLevelNewService();
  /// Who comes back so far was told when he got there.
  void skipKnown(int level, int64_t experience);
  /// Whoever plays next is told of everything again.
  void forgetPlayer();

 private:
  bool isPending_ = false;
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
  int training = 0;
  int op = 0;
};

struct SoundData {
  std::string SoundFile;  // without its ending
  int SoundNum = -1;
};

/// The names of the sounds. ZupSoundManager plays them.
class SoundManager : public Table<SoundData, SoundManager> {
 public:
  SoundManager();
  const SoundData* getItemByID(int number) const { return first(&SoundData::SoundNum, number); }
};
