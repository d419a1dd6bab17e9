#pragma once

struct WorkData;

/// Tells the quests how many customers the clerks have served. Each customer counts once: when the player sees the
/// customer leave, or when the clerk's work (WorkData) counts the customer as served. The device stores how many
/// customers were reported. Otherwise, the same customers would be reported again after a restart.
namespace servedCustomers {

/// Counts all customers whom the clerk has served in this work so far.
void updateCount(const WorkData& work);
/// Counts one more customer, whom the player has seen leave. Returns false if all customers of this work are counted
/// already.
bool countOneMore(const WorkData& work);
/// Reports the customers who were served since the last report. Does nothing until the quests are loaded.
void reportToQuests();
/// Stores how many customers were reported. Does nothing until the server has saved the progress of all quests. Call
/// this whenever the server has saved a quest, because the game may end at any time.
void storeReported();

}  // namespace servedCustomers
