#pragma once

#include <string>

#include "src/data/Table.h"

/// What a customer and a clerk say to each other in the shop. A line has room for about 14 letters.
struct ServiceMentData {
  int index = -1;
  int situation = 0;  // content/tables/Service_ment.txt lists the situations
  int number = 0;     // not used
  // The first speaker says `ment0` and `ment1`, and the other person answers with `ment2` and `ment3`.
  std::string ment0;
  std::string ment1;
  std::string ment2;
  std::string ment3;
  int sex = 0;      // the first speaker: 0 for a woman, 1 for a man
  int sound = 0;    // number of the sound effect in which the text is spoken
  int sound2f = 0;  // not used
  int sound2m = 0;  // not used
};

class ServiceMentManager : public Table<ServiceMentData, ServiceMentManager> {
 public:
  ServiceMentManager();
  /// The conversations for a situation. `sex` is the first speaker's. If `situation` is 0, the result contains all
  /// conversations, for both sexes.
  List getListByKind(int situation, int sex) const;
};

/// A text that the player can send to friends.
struct pirkoMessageData {
  int index = -1;
  int number = -1;
  int kind = -1;         // what the text is for: content/tables/pirko_message.txt lists the kinds
  int collect_num = -1;  // the collection (CollectData::num) whose things the text asks for
  std::string message;
};

class pirkoMessageManager : public Table<pirkoMessageData, pirkoMessageManager> {
 public:
  pirkoMessageManager();
  /// The texts of one kind. Those of kind 4 ask for the things of a collection: for them, `collectNum` is the number
  /// of the collection. For other kinds it doesn't matter.
  List getListByKind(int kind, int collectNum) const;
};

/// What the guide says about a quest of the tutorial.
struct TutorialData {
  int number = -1;  // "index" in the file
  int step = -1;    // not used
  int questNumber = -1;
  // The first sound and text explain the quest. The others praise the player who has finished it.
  int explanationSound = -1;
  int praiseSound = -1;
  std::string explanation;
  std::string praise;
};

class TutorialDataManager : public Table<TutorialData, TutorialDataManager> {
 public:
  TutorialDataManager();
  const TutorialData* getItemByStoryNo(int number) const { return first(&TutorialData::questNumber, number); }
};
