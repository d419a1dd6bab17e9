#pragma once

#include <optional>

#include "src/world/people/mindTools.h"

namespace mind {

/// Whether whoever stands there hides what is done behind him.
bool standsInTheWay(IntPoint tile);
/// Somewhere in the shop where nobody and nothing stands, and where he can get to.
std::optional<IntPoint> anyFreeTile(const GCharacter& clerk);

}  // namespace mind
