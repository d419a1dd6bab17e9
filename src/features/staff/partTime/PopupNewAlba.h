#pragma once

namespace PopupNewAlba {

/// Tells the player about new part-time jobs: those that belong to a set of licences.
void announceJobs(int licenceSetNumber);

}  // namespace PopupNewAlba
