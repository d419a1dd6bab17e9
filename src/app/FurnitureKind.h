#pragma once

/// What a piece of furniture is for, by the numbers of the catalogue and of the server. Further numbers are
/// decoration that the catalogue alone knows.
namespace furniture {

enum Kind {
  cut = 0,
  door = 1,
  wallDecoration = 2,
  floorDecoration = 3,
  floor = 4,
  wall = 5,
  perm = 6,
  cabinet = 7,  // where beauty materials are ordered and kept
  stand = 8,    // which sells beauty products
  sofa = 9,
  makeup = 10,
  nail = 11,
  shampoo = 12,
  massage = 13,
  tanning = 14,
  footcare = 15,
  spa = 16,
  henna = 17,
  partition = 18,
  wallVariant = 19,
  underlay = 20,  // a floor item may share its tile
  marker = 50,    // holds the tile beside a piece, unseen
  building = 100,
  secondBuilding = 101,
};

/// Where a licence is practised, by its kind.
inline constexpr Kind ofLicence[] = {cut, perm, cut, nail, makeup, massage, tanning, footcare, spa, henna};

}  // namespace furniture
