#pragma once

struct QuestGoal;

/// Leads from a quest's window to the screen where the player can work on a goal.
namespace goalScreen {

/// Whether there is such a screen. For the goal to order beauty products, this is only the case while a cabinet is
/// free.
bool exists(const QuestGoal& goal);
void open(const QuestGoal& goal);

}  // namespace goalScreen
