#pragma once

#include <vector>

struct QuestData;

/// Requests about quests and the bonus for coming every day.
namespace ZupSendDataQuest {

/// Requests the player's quests.
void callGameQuestState();
/// Saves the state of a quest. With this request, the player also pays for a goal, or takes the reward.
void callGameQuestUpdate(const QuestData& quest);
/// Saves the progress of several quests.
void callGameQuestUpdateMulti(const std::vector<const QuestData*>& quests);
/// Asks whether the player gets a daily bonus today, and how many days in a row the player has come.
void callGameJoinDays();

}  // namespace ZupSendDataQuest
