#pragma once

/// Messages in which the guide, who explains the game, leads the player through the tutorial and hands over rewards.
/// `slot` is the number of one of the player's quests (QuestSlots.h).
namespace questMessages {

/// The guide explains a quest of the tutorial, or praises the player if it is complete.
void showGuideTalk(int slot);
/// Shows what the player has to do for a quest of the tutorial. OK accepts the quest.
void showTutorialPage(int slot);
/// Shows the reward of a finished quest. OK takes it.
void showReward(int slot);

}  // namespace questMessages
