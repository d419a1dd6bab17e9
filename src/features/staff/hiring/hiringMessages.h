#pragma once

#include <string>

struct NpcData;

/// The messages and questions of the staff screen. `cardIndex` is the index of the clerk's card in the screen's list.
/// `job` is a people::Job.
namespace hiringMessages {

// Messages that are opened by their number: PopupXmlOneButton::open(hiringMessages::tooBusyForNewJob)
enum Kind { tooBusyForNewJob = 6, tooBusyToLeave = 7 };

/// Asks whether to buy a clerk, who then belongs to the player, but has no job yet.
void askToBuy(const NpcData& npc, int cardIndex);
/// Asks whether to give a job to a clerk who already belongs to the player.
void askToHire(int clerkId, int job, const std::string& clerkName, int cardIndex);
/// Asks whether to take the clerk's job away. The clerk still belongs to the player.
void askToFire(int clerkId, const std::string& clerkName, int cardIndex);

}  // namespace hiringMessages
