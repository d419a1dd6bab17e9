#pragma once

#include "engine/Geometry.h"

/// What the game writes with on its light windows, and on their buttons.
namespace ink {

inline constexpr Color brown{101, 70, 35};
inline constexpr Color caption{64, 44, 13};

}  // namespace ink
