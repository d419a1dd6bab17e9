#pragma once

/// Messages in which the guide leads the player through the tutorial and hands over rewards. Each is about the quest
/// in one of the player's slots (QuestSlots.h).
namespace questMessages {

/// The guide explains the next task, or praises the player for the last one.
void showGuideTalk(int slot);
/// Shows what the player has to do for a quest of the tutorial. OK accepts the quest.
void showTutorialPage(int slot);
/// Shows the reward of a finished quest. OK takes it.
void showReward(int slot);

}  // namespace questMessages
