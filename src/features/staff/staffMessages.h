#pragma once

#include <string>

struct NpcData;
struct TrainingData;

/// What the staff screen and the part-time jobs ask and say. `slot` is the box of the clerk in the screen's list.
namespace staffMessages {

// By their numbers: PopupXmlOneButton::open(staffMessages::busyForJob)
enum Kind { busyForJob = 6, busyForLeaving = 7 };
/// For the PopupManager: a friend could not be asked for a part-time job.
constexpr int notAsked = 131;

void askToBuy(const NpcData& npc, int slot);
/// `about` says who it is.
void askToHire(int clerk, int job, const std::string& about, int slot);
void askToFire(int clerk, const std::string& about, int slot);
/// A part-time job, to be learnt.
void askToLearn(const TrainingData& job);

}  // namespace staffMessages
