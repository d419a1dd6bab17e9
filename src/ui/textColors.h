#pragma once

#include "engine/Geometry.h"

/// The colours of text on light windows (`brown`), and on their buttons (`caption`).
namespace textColors {

inline constexpr Color brown{101, 70, 35};
inline constexpr Color caption{64, 44, 13};

}  // namespace textColors
