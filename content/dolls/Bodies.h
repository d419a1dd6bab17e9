#pragma once

#include "content/dolls/Looks.h"
#include "content/dolls/Props.h"

namespace dolls {

LookSheet bodySheet(BareBody body);

inline constexpr int propsInARow = 10, propPixels = static_cast<int>(propSize * detail);

// These are called by wardrobe()
std::vector<PartPicture> bodies();
std::vector<PartPicture> props();

}  // namespace dolls
