#pragma once

struct QuestGoal;

/// From a quest's window to the screen where its goal is worked on.
namespace goToWork {

/// Not every kind of work has a screen, and beauty products are ordered only where a shelf is free.
bool isPossible(const QuestGoal& goal);
void open(const QuestGoal& goal);

}  // namespace goToWork
