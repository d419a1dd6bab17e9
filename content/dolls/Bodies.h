#pragma once

#include "content/dolls/Props.h"
#include "content/dolls/Wardrobe.h"

namespace dolls {

/// What a body has before it wears anything, in the order of its sheet.
inline constexpr Part bareParts[] = {head, chest, hips, upperArm, forearm, hand, thigh, shin, foot};
inline constexpr int propsInARow = 10, propPixels = static_cast<int>(propSize * detail);

// For the wardrobe
std::vector<PartPicture> bodies();
std::vector<PartPicture> props();

}  // namespace dolls
