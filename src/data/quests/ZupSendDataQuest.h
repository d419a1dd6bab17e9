#pragma once

#include <vector>

#include "src/net/ZupSendData.h"

struct QuestData;

/// Requests about quests and the bonus for coming every day.
class ZupSendDataQuest : public ZupSendData {
 public:
  static void callGameQuestState();
  static void callGameQuestUpdate(const QuestData& quest);
  static void callGameQuestUpdateMulti(const std::vector<const QuestData*>& quests);
  static void callGameJoinDays();
  static void callMyDailyBonus();
};
