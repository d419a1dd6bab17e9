#pragma once

namespace PopupNewAlba {

/// Tells the player about the part-time jobs that a new set of licences has opened.
void announceJobs(int licenceSet);

}  // namespace PopupNewAlba
