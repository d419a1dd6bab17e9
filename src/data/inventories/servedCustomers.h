#pragma once

struct WorkData;

/// Tells the quests how many customers the clerks have served. Each customer counts once: when the player sees the
/// customer leave, or when the clerk's work (WorkData) counts the customer as served. The second also happens while
/// the player is elsewhere. The device stores how many customers were reported, so that no customer is reported again
/// when the game has been restarted.
namespace servedCustomers {

/// Counts all customers whom this work has served so far.
void updateCount(const WorkData& work);
/// Counts one more customer, whom the player has seen. Returns false if all customers of this work are counted
/// already.
bool countOneMore(const WorkData& work);
/// Reports the customers who were served since the last report. Does nothing until the quests are loaded.
void reportToQuests();
/// Stores how many customers were reported. Does nothing until the server has saved the progress of all quests. Call
/// this as soon as it has, because the game may end at any time.
void storeReported();

}  // namespace servedCustomers
