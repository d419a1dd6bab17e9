#pragma once

struct WorkData;

/// Tells the quests of the customers whom the clerks serve. Each counts once: when he is seen leaving, or else when
/// the work itself has come past him, whether the player was there, elsewhere, or has paid for the rest. What was
/// told outlives the process, so that he who comes back hears at once of whoever came meanwhile.
namespace servedCustomers {

/// As many as the work has served by now.
void count(const WorkData& work);
/// One more, whom the player has seen. False when all of that work's are counted.
bool countAnother(const WorkData& work);
/// Passes on what is new, once the quests are there to hear it.
void tellQuests();
/// Notes what was told, once the server has stored all of it: the game may end before the shop is in front again.
void keepTold();

}  // namespace servedCustomers
