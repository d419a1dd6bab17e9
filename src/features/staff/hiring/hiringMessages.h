#pragma once

#include <string>

struct NpcData;

/// The messages and questions of the staff screen. `slot` is the index of the clerk's card in its list.
namespace hiringMessages {

// Messages that are opened by their number: PopupXmlOneButton::open(hiringMessages::busyForJob)
enum Kind { busyForJob = 6, busyForLeaving = 7 };

void askToBuy(const NpcData& npc, int slot);
void askToHire(int clerk, int job, const std::string& clerkName, int slot);
void askToFire(int clerk, const std::string& clerkName, int slot);

}  // namespace hiringMessages
