#pragma once

#include <cstdint>

/// With wings, the clerks walk faster for a time that the player has paid for. The end of that time is also stored on
/// the device, because the server may not answer when it is asked at the next start.
namespace wings {

/// Sets and stores the end of that time, in seconds of the device's clock.
void setEndTime(int64_t end);
/// Reads the end that is stored for this player.
void loadEndTime();

}  // namespace wings
