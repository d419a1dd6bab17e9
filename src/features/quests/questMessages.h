#pragma once

/// The messages of the guide who leads the player through his quests. They know the quest by its slot.
namespace questMessages {

/// She says what is to be done next, or praises him.
void showTalk(int slot);
/// The page of a quest of the tutorial.
void showPage(int slot);
void showReward(int slot);

}  // namespace questMessages
