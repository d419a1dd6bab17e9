#pragma once

struct QuestGoal;

/// Leads from a quest's window to the screen where the player can work on a goal.
namespace goalScreen {

/// Whether the goal has such a screen. The screen for ordering beauty products only exists while a cabinet is free.
bool exists(const QuestGoal& goal);
void open(const QuestGoal& goal);

}  // namespace goalScreen
