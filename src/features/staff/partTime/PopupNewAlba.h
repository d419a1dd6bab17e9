#pragma once

namespace PopupNewAlba {

/// Tells the player about new part-time jobs: those that belong to a set of licences. `licenceSetNumber` is the set's
/// number in the table of sets.
void announceJobs(int licenceSetNumber);

}  // namespace PopupNewAlba
