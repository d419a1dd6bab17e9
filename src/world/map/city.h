#pragma once

#include <span>
#include <string>

#include "src/app/IntPoint.h"

/// The piece of city around the shop as it is planned; how it makes room for a larger shop is CityStreet's affair.
namespace city {

struct CityPiece {
  int type;
  IntPoint tile;
  bool isMirrored = false;
};

/// The picture of the ground there; 0 for none. Large shops have a wide pavement in place of the park.
int groundAt(IntPoint tile, bool isShopLarge);
/// Some pictures of ground serve several types.
int pictureOf(int ground);
/// Paths and pavement, where people walk.
bool isPath(int ground);

std::span<const CityPiece> behindShop();
std::span<const CityPiece> beforeShop(bool isShopLarge);
std::span<const CityPiece> park();

// What is in the park
inline constexpr int bench = 2004, bedEdge = 2006, flowerBed = 2007, bedEnd = 2008, fountain = 2009;

/// Notices on the lawn: here the shop can grow.
struct Notice {
  const char* picture;
  IntPoint tile;
};
std::span<const Notice> notices();

}  // namespace city
