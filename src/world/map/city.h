#pragma once

#include "src/app/IntPoint.h"

/// The ground of the city around the shop. Each type of ground has a number; 0 means that there is none.
namespace city {

/// The sprite sheets with the pictures of the city, without file extensions.
inline constexpr const char* spriteSheets[] = {"Background/university/university_tile",
                                               "Background/university/university_back",
                                               "Background/university/university_front"};

/// The type of ground on a tile. A shop is large from the size CIsometricMap::firstSizeWithPavement on. Then there is
/// a wide pavement in front of it instead of a road.
int groundAt(IntPoint tile, bool isShopLarge);
/// The number of the picture for a type of ground. Several types can have the same picture.
int pictureNumberOf(int groundType);
/// Whether people can walk on that type of ground.
bool isPath(int groundType);

// The ground along the two lower sides of the shop, where people can't walk: lawn if the shop can still grow,
// otherwise a curb. The tile where the two sides meet is always `pavement`.
inline constexpr int pavement = 2, leftLawn = 3, rightLawn = 4, leftCurb = 12, rightCurb = 10;

}  // namespace city
