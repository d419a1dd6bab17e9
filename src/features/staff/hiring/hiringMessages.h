#pragma once

#include <string>

struct NpcData;

/// What the staff screen asks and says. `slot` is the box of the clerk in the screen's list.
namespace hiringMessages {

// By their numbers: PopupXmlOneButton::open(hiringMessages::busyForJob)
enum Kind { busyForJob = 6, busyForLeaving = 7 };

void askToBuy(const NpcData& npc, int slot);
/// `about` says who it is.
void askToHire(int clerk, int job, const std::string& about, int slot);
void askToFire(int clerk, const std::string& about, int slot);

}  // namespace hiringMessages
