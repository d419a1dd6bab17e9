#pragma once

#include <cstdint>

/// The player can buy wings, with which the clerks walk faster for some time. The device stores when that time ends,
/// because the server may not answer at the next start of the game.
namespace wings {

/// Sets and stores the time at which the wings stop working, in seconds of the device's clock.
void setEndTime(int64_t endTime);
/// Reads the time that the device has stored for this player.
void loadEndTime();

}  // namespace wings
