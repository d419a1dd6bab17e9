#pragma once

/// The kinds of furniture. A kind with the name of a service, such as `cut`, is the place where customers get this
/// service. The furniture table and the server use the same numbers.
namespace furniture {

enum Kind {
  cut = 0,
  door = 1,
  wallDecoration = 2,
  floorDecoration = 3,
  floor = 4,
  wall = 5,
  perm = 6,
  cabinet = 7,     // where beauty products are ordered and kept
  salesStand = 8,  // sells goods without a clerk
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
  wallVariant = 19,           // also a wall, but the floor beneath it is saved with the shop
  carpet = 20,                // a rug; other furniture can be on the same tile
  clerkPlaceMarker = 50,      // invisible; keeps a tile free where a clerk stands to serve a customer
  streetBehindShop = 100,     // houses, trees and so on outside the shop, drawn behind it
  streetInFrontOfShop = 101,  // gardens, street lamps and so on, drawn in front of the shop
};

/// The furniture that a clerk needs for each service. The index is the number of the service in the licence table:
/// cut, perm, dye, nail art, make-up and so on. Hair is dyed at the chairs for cuts.
inline constexpr Kind furnitureForService[] = {cut, perm, cut, nail, makeup, massage, tanning, footcare, spa, henna};

}  // namespace furniture
