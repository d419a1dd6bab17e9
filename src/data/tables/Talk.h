#pragma once

#include <string>

#include "src/data/Table.h"

/// What people in the shop say around a service.
struct ServiceMentData {
  int index = -1;
  int Type = 0;  // the situation
  int num = 0;
  std::string ment0;  // two lines that somebody says
  std::string ment1;
  std::string ment2;  // two lines that the other person replies
  std::string ment3;
  int sex = 0;  // of the person who speaks first
  int sound = 0;
  int sound2f = 0;  // not used
  int sound2m = 0;  // not used
};

class ServiceMentManager : public Table<ServiceMentData, ServiceMentManager> {
 public:
  ServiceMentManager();
  /// `kind` 0 returns all lines, for both sexes.
  List getListByKind(int kind, int sex) const;
};

/// A prepared message to friends.
struct pirkoMessageData {
  int index = -1;
  int num = -1;
  int kind = -1;  // what the message is for
  int collect_num = -1;
  std::string message;
};

class pirkoMessageManager : public Table<pirkoMessageData, pirkoMessageManager> {
 public:
  pirkoMessageManager();
  /// `collectNum` only matters for kind 4: each of those messages belongs to one collection.
  List getListByKind(int kind, int collectNum) const;
};

/// What the guide says at a step of the tutorial.
struct TutorialData {
  int number = -1;  // "index" in the file
  int step = -1;
  int story_no = -1;
  // The first sound and text are for the beginning of the step, the others for its end.
  int sound0 = -1;
  int sound1 = -1;
  std::string ment0;
  std::string ment1;
};

class TutorialDataManager : public Table<TutorialData, TutorialDataManager> {
 public:
  TutorialDataManager();
  const TutorialData* getItemByStoryNo(int number) const { return first(&TutorialData::story_no, number); }
};
