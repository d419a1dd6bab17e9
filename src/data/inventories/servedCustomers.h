#pragma once

struct WorkData;

/// Tells the quests how many customers the clerks have served. Each customer counts once: when the player sees the
/// customer leave, or when the work counts the customer as served, even if the player was elsewhere or has paid to
/// finish it. The device remembers how many were reported, so that after a new start only the customers since then
/// are reported.
namespace servedCustomers {

/// Counts all customers whom this work has served so far.
void updateCount(const WorkData& work);
/// Counts one more customer, whom the player has seen. Returns false if all customers of this work are counted
/// already.
bool countOneMore(const WorkData& work);
/// Reports the new customers, as soon as the quests are ready for them.
void reportToQuests();
/// Stores how many customers were reported, if the server has saved all progress of the quests. This can't wait until
/// the shop is in front again, because the game may end before.
void storeReported();

}  // namespace servedCustomers
