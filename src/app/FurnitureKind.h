#pragma once

/// The kinds of furniture. Those with the name of a service, such as `cut`, are the places where customers get it.
/// The catalogue and the server use the same numbers. All other numbers in the catalogue are decoration.
namespace furniture {

enum Kind {
  cut = 0,
  door = 1,
  wallDecoration = 2,
  floorDecoration = 3,
  floor = 4,
  wall = 5,
  perm = 6,
  cabinet = 7,  // where beauty products are ordered and kept
  stand = 8,    // sells beauty products
  sofa = 9,
  makeup = 10,
  nail = 11,
  shampoo = 12,
  massage = 13,
  tanning = 14,
  footcare = 15,
  spa = 16,
  henna = 17,
  partition = 18,             // decoration that divides the shop into areas
  wallVariant = 19,           // another kind of wall that is treated like `wall`
  carpet = 20,                // a rug; other furniture can be on the same tile
  clerkPlaceMarker = 50,      // invisible; keeps the tile free on which the clerk stands
  streetBehindShop = 100,     // houses, trees and signs around the shop, drawn behind it
  streetInFrontOfShop = 101,  // houses that are drawn in front of the shop
};

/// The furniture that a clerk needs for each service. The services are in the order of their numbers in the licence
/// table: cut, perm, dye, nail art, make-up and so on. Hair is dyed at the chairs for cuts.
inline constexpr Kind kindForLicence[] = {cut, perm, cut, nail, makeup, massage, tanning, footcare, spa, henna};

}  // namespace furniture
