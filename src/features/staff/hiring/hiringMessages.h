#pragma once

#include <string>

struct NpcData;

/// The messages and questions of the staff screen. `cardIndex` is the index of the clerk's card in its list.
namespace hiringMessages {

// Messages that are opened by their number: PopupXmlOneButton::open(hiringMessages::busyForJob)
enum Kind { busyForJob = 6, busyForLeaving = 7 };

void askToBuy(const NpcData& npc, int cardIndex);
void askToHire(int clerkId, int job, const std::string& clerkName, int cardIndex);
void askToFire(int clerkId, const std::string& clerkName, int cardIndex);

}  // namespace hiringMessages
