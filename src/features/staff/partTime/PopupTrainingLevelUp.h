#pragma once

struct InvenTrainingInfo;

namespace PopupTrainingLevelUp {

/// Tells the player that a job in the player's own shop pays more from now on.
void announceBetterPay(int jobNumber);
/// Asks whether the player wants to do this job in the visited friend's shop.
void askToDoJob(const InvenTrainingInfo& job);

}  // namespace PopupTrainingLevelUp
