#pragma once

#include <optional>

#include "src/world/people/mindTools.h"

namespace mind {

/// Somewhere in the shop where nobody and nothing stands, and where he can get to.
std::optional<IntPoint> anyFreeTile(const GCharacter& clerk);

}  // namespace mind
