#pragma once

#include <vector>

struct QuestData;

/// Requests about quests and the bonus for coming every day.
namespace ZupSendDataQuest {

/// Requests the player's quests.
void callGameQuestState();
/// These save the progress of one quest, or of several.
void callGameQuestUpdate(const QuestData& quest);
void callGameQuestUpdateMulti(const std::vector<const QuestData*>& quests);
/// Asks whether the player gets a daily bonus today, and how many days in a row he has come.
void callGameJoinDays();

}  // namespace ZupSendDataQuest
