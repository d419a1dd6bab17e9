#pragma once

struct InvenTrainingInfo;

namespace PopupTrainingLevelUp {

/// One of the player's own jobs pays more from now on. Nothing is shown of a job that he doesn't have.
void announce(int job);
/// Whether the friend who is visited is to be asked for one of his.
void ask(const InvenTrainingInfo& job);

}  // namespace PopupTrainingLevelUp
