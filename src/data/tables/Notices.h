#pragma once

#include <string>

#include "src/data/Table.h"

/// A picture with news for the player, which is shown on certain days.
struct NoticeData {
  int index = -1;
  int notice = -1;  // number of the notice: 1, 2, 3 and so on, without gaps
  int start = -1;   // the first and the last day on which it is shown, YYMMDD
  int end = -1;
  std::string img;
  std::string url = "none";  // the page that a tap opens
  int reward_type = -1;      // above 0 if the player gets a reward for opening the page
};

class NoticeDataManager : public Table<NoticeData, NoticeDataManager> {
 public:
  NoticeDataManager();
  const NoticeData* getItemByID(int number) const { return first(&NoticeData::notice, number); }
  /// The notices that are shown today, by the device's date.
  List getTodayList() const {
    return where([today = ZupUtility::getToday()](const NoticeData& notice) {
      return notice.start <= today && today <= notice.end;
    });
  }
};

/// A service that the shop can offer as soon as the player has reached a level and, after that, has earned some
/// experience.
struct NewServiceData {
  int index = -1;
  int level = -1;
  int experience = -1;  // the experience that the player must have at that level
  std::string picture;  // file name of the picture that announces the service
  // Whether the service has to be announced now, or was already announced to the player
  enum { notYet, due, shown } state = notYet;
};

/// Decides when the play scene has to announce a new service. Each service is announced once.
class NewServiceDataManager : public Table<NewServiceData, NewServiceDataManager> {
 public:
  NewServiceDataManager();
  /// Called when the player's experience has changed. Returns true if a new service has to be announced because of
  /// that.
  bool IsPopUpNewService(int level, int64_t experience);
  /// Returns the level of the service that has to be announced now, or 0 if there is none. After that, the service
  /// counts as announced.
  int GetLevelNewService();
  /// Called when a session starts. The services that the player has already reached aren't announced again.
  void markReachedAsShown(int level, int64_t experience);
  /// Called when the player signs out, because the next player has to see all announcements.
  void clearPlayerData();
};

/// A level for each button of the main menu. In the tutorial, a small balloon over the button shows the level until
/// the player has reached it. The level doesn't lock the button.
struct SubMenuCapData {
  static SubMenuCapData* getInstance();
  SubMenuCapData();

  int shop = 0;  // furniture
  int employee = 0;
  int license = 0;
  int mtrlshop = 0;  // the beauty magazine
  int cash = 0;
  int training = 0;  // part-time jobs; below this level, the player isn't told that a job has a new grade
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
