#pragma once

/// The messages of the guide who leads the player through the quests. `slot` is the slot of the quest.
namespace questMessages {

/// The guide explains the next task, or praises the player for the last one.
void showGuideTalk(int slot);
/// Shows the page of a quest in the tutorial.
void showTutorialPage(int slot);
void showReward(int slot);

}  // namespace questMessages
