#pragma once

#include <cstdint>

/// With wings the clerks work faster, for a time that was paid for. The device keeps its end as well, since a server
/// that is asked for it at the next start may not answer.
namespace wings {

/// In seconds of the device's clock.
void lastUntil(int64_t end);
/// What the device knows of this player's.
void recall();

}  // namespace wings
