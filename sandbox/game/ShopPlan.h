#pragma once

#include "src/app/FurnitureKind.h"

/// How the server furnishes the shops of new players and of neighbours (simulated players, see Neighbours.h).
///
/// A tile has two coordinates, which are counted from 0 at the farthest corner: `alongRightWall` and `alongLeftWall`.
/// Negative numbers count from the opposite end: -1 is the last tile. Most furniture has the same place in small and
/// in large shops.
namespace plan {

using namespace furniture;

inline constexpr int maxShopSize = 18;  // the largest size of a shop, in tiles per side

/// A piece of furniture and its tile.
struct Place {
  int kind;
  int alongRightWall, alongLeftWall;
  int smallestShop, largestShop = maxShopSize;  // only shops of these sizes have the piece
  /// A turned piece has its back to the right wall, any other piece to the left wall. For pieces of two tiles it is
  /// the other way round, because their pictures are drawn so.
  bool isTurned = false;
  int pieceNumber = 0;  // from the table of furniture; 0 for the best piece that the level allows
};

/// The numbers of decoration in the table of furniture.
enum Decoration {
  mirror = 4001,
  window = 4003,
  clock = 4005,
  painting = 4007,
  wreath = 4009,
  neonSign = 4011,
  heartWindow = 4013,
  starLights = 4015,
  plant = 6001,
  magazines = 6003,
  waterDispenser = 6005,
  tulips = 6007,
  coffeeMachine = 6009,
  bear = 6011,
  mannequin = 6013,
  piano = 6015,
  heartTree = 6019,
  aquarium = 6021,
  fountain = 6023
};

// These return a place for a turned piece, and for decoration on a wall and on the floor.
constexpr Place turned(Kind kind, int alongRightWall, int alongLeftWall, int smallestShop,
                       int largestShop = maxShopSize) {
  return {kind, alongRightWall, alongLeftWall, smallestShop, largestShop, true};
}
constexpr Place onWall(Decoration decoration, int alongRightWall, int alongLeftWall, int smallestShop,
                       int largestShop = maxShopSize) {
  return {wallDecoration, alongRightWall, alongLeftWall, smallestShop, largestShop, false, decoration};
}
constexpr Place onFloor(Decoration decoration, int alongRightWall, int alongLeftWall, int smallestShop,
                        int largestShop = maxShopSize) {
  return {floorDecoration, alongRightWall, alongLeftWall, smallestShop, largestShop, false, decoration};
}

/// Each row has the members of Place in their order: kind, the two coordinates of the tile, and the smallest shop
/// that has the piece. A fourth number is the largest shop that has it.
inline constexpr Place places[] = {
    {door, 0, 3, 5},
    // Hair: the chairs with mirrors are along the right wall. Across the aisle are the basins, and behind them the
    // perm machines.
    {cut, 2, 1, 5},
    {cut, 4, 1, 5},
    {cut, 6, 1, 7},
    {cut, 8, 1, 9},
    {cut, 10, 1, 11},
    {cut, 12, 1, 13},
    {shampoo, 5, 5, 6},
    {shampoo, 7, 5, 8},
    {shampoo, 9, 5, 10},
    {shampoo, 11, 5, 13},
    {shampoo, 13, 5, 16},
    turned(perm, 6, 6, 8, 8),
    turned(perm, 6, 7, 9),
    turned(perm, 8, 7, 10),
    turned(perm, 10, 7, 12),
    turned(perm, 12, 7, 14),
    // Cabinets for the beauty products, in the corner beside the door.
    {cabinet, 0, 1, 5},
    {cabinet, 0, 2, 8},
    {cabinet, 0, 0, 9},
    onFloor(plant, 0, 0, 5, 8),
    // The waiting area: sofas around a carpet, with something to read and to look at.
    turned(sofa, 1, 4, 5),
    {sofa, 0, 5, 6},
    turned(sofa, 2, 4, 7),
    {sofa, 0, 6, 8},
    turned(sofa, 3, 4, 9),
    {sofa, 0, 7, 10},
    {sofa, 0, 8, 13},
    turned(sofa, 4, 4, 15),
    onFloor(plant, 0, 4, 5, 6),
    onFloor(magazines, 0, 4, 7),
    onFloor(plant, 0, 6, 7, 7),
    onFloor(waterDispenser, 0, 7, 8, 9),
    onFloor(coffeeMachine, 0, 8, 9, 12),
    onFloor(coffeeMachine, 4, 8, 13),
    onFloor(aquarium, 4, 7, 10),
    // Sales stands and more cabinets, along the left wall.
    {salesStand, 0, 9, 10},
    {salesStand, 0, 11, 12},
    {cabinet, 0, 10, 11},
    {salesStand, 0, 13, 14},
    {cabinet, 0, 12, 13},
    {salesStand, 0, 15, 16},
    {cabinet, 0, 14, 15},
    {salesStand, 0, 17, 18},
    // Make-up and nail art.
    turned(makeup, 3, 9, 11, 11),
    turned(makeup, 3, 10, 12),
    turned(makeup, 5, 10, 12),
    turned(makeup, 7, 10, 15),
    turned(nail, 8, 10, 12, 13),
    turned(nail, 8, 12, 13, 13),
    {nail, 3, 13, 14},
    {nail, 5, 13, 14},
    {nail, 7, 13, 14},
    // Body treatments, in the quiet part of the shop.
    {massage, 11, 10, 13},
    {massage, 13, 10, 14},
    {massage, 15, 10, 16},
    turned(tanning, 13, 0, 14, 14),
    turned(tanning, 14, 0, 15),
    turned(tanning, 16, 0, 17),
    turned(footcare, 14, 7, 15),
    turned(footcare, 15, 7, 16),
    turned(footcare, 16, 7, 17),
    {spa, 11, 13, 16},
    {spa, 13, 13, 16},
    {spa, 15, 13, 17},
    {henna, 11, 16, 17},
    {henna, 13, 16, 18},
    {henna, 15, 16, 18},
    // Decoration on the walls, between the mirrors and above the sofas.
    onWall(mirror, 1, 0, 5),
    onWall(clock, 3, 0, 6),
    onWall(painting, 5, 0, 7),
    onWall(heartWindow, 7, 0, 8),
    onWall(wreath, 9, 0, 10),
    onWall(starLights, 11, 0, 12),
    onWall(heartWindow, 15, 0, 16),
    onWall(painting, 17, 0, 18),
    onWall(window, 0, 4, 5),
    onWall(heartWindow, 0, 6, 7),
    onWall(painting, 0, 8, 9, 11),
    onWall(neonSign, 0, 8, 12),
    // Decoration towards the street, on the two sides without a wall.
    onFloor(plant, -1, -1, 7, 8),
    onFloor(tulips, -1, -1, 9),
    onFloor(tulips, -2, -1, 9),
    onFloor(tulips, -1, -2, 9),
    onFloor(fountain, 5, -1, 15),
    onFloor(tulips, 4, -1, 15),
    onFloor(tulips, 6, -1, 15),
    onFloor(heartTree, 2, -1, 15),
    onFloor(bear, 2, -1, 11, 14),
    onFloor(bear, 9, -1, 15),
    onFloor(piano, 8, -1, 15),
    onFloor(mannequin, 2, 15, 17),
    onFloor(mannequin, 3, 15, 18),
};

/// The wallpaper and floors of a shop from this level on, as numbers from the table of furniture. Their colours match
/// the furniture of the level.
struct Look {
  int level;
  int wallpaper, floor;
  int carpet;  // the floor in the waiting area, in the area for make-up and nails, and on the way from the door
  int garden;  // the floor in the area for body treatments; 0 if it is the usual one
};

inline constexpr Look looks[] = {
    {1, 22021, 21062, 21063, 0},      {3, 1201, 21062, 21068, 0},       {5, 22023, 21064, 21068, 0},
    {8, 22026, 21064, 21062, 0},      {12, 22027, 21065, 21068, 0},     {16, 22024, 21064, 21069, 0},
    {20, 22026, 21066, 21065, 0},     {25, 22025, 21065, 21070, 21066}, {30, 22025, 21067, 21070, 21065},
    {40, 22028, 21071, 21069, 21064}, {50, 22029, 21072, 21070, 21067},
};
/// The looks of a man's shop, which only differ at the first levels.
inline constexpr Look looksForMen[] = {{1, 22022, 21063, 1000, 0}, {3, 1201, 21063, 1000, 0}};

/// A rectangle of tiles, given by the tile in its farthest corner and its size. `width` is measured along the right
/// wall, `length` along the left wall.
struct Area {
  int alongRightWall, alongLeftWall, width, length;
  int smallestShop, largestShop = maxShopSize;  // only shops of these sizes have the area
};

/// The areas with the carpet and with the garden floor of a Look.
inline constexpr Area carpets[] = {
    {0, 3, 18, 1, 5}, {1, 5, 3, 3, 6, 8},    {1, 5, 4, 3, 9, 12},
    {1, 5, 4, 4, 13}, {2, 10, 7, 2, 12, 13}, {2, 10, 7, 4, 14},
};
inline constexpr Area gardens[] = {{10, 9, 8, 9, 13}};

}  // namespace plan
