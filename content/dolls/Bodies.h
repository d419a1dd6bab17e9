#pragma once

#include "content/dolls/Looks.h"
#include "content/dolls/Props.h"

namespace dolls {

/// What somebody has before he wears anything.
LookSheet bodySheet(BareBody body);

inline constexpr int propsInARow = 10, propPixels = static_cast<int>(propSize * detail);

// For the wardrobe
std::vector<PartPicture> bodies();
std::vector<PartPicture> props();

}  // namespace dolls
