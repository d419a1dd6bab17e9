#pragma once

#include "src/app/IntPoint.h"

/// The ground of the city around the shop, as numbers that say what lies on a tile; 0 is nothing.
namespace city {

/// The sheets of its pictures, without their endings.
inline constexpr const char* sheets[] = {"Background/university/university_tile",
                                         "Background/university/university_back",
                                         "Background/university/university_front"};

/// Before a large shop there is a wide pavement in place of the road.
int groundAt(IntPoint tile, bool isShopLarge);
/// Some pictures serve several kinds of ground.
int pictureOf(int ground);
/// Paths and pavement, where people walk.
bool isPath(int ground);

// Along the shop's open sides, where nobody walks: lawn as long as it can grow, then a curb.
inline constexpr int paved = 2, leftLawn = 3, rightLawn = 4, leftCurb = 12, rightCurb = 10;

}  // namespace city
