#pragma once

namespace PopupNewAlba {

/// A set of licences that the player has begun opens these part-time jobs to him.
void open(int set);

}  // namespace PopupNewAlba
