#pragma once

#include <vector>

struct QuestData;

/// Requests about quests and the bonus for coming every day.
namespace ZupSendDataQuest {

void callGameQuestState();
void callGameQuestUpdate(const QuestData& quest);
void callGameQuestUpdateMulti(const std::vector<const QuestData*>& quests);
void callGameJoinDays();

}  // namespace ZupSendDataQuest
