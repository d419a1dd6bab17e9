#pragma once

#include <optional>

#include "src/app/FurnitureKind.h"
#include "src/app/IntPoint.h"

struct LevelCapData;

/// Where the clerk works at a piece of furniture. The directions are for a piece that isn't turned; otherwise they
/// are mirrored.
enum class ClerkPosition {
  noExtraTile,  // no tile has to be kept free: there is no clerk, or the clerk has a seat, as at a nail table
  behind,       // down to the left
  inFront,      // down to the right
  atTheHead,    // on the next tile after the second half
  alongside     // above the place where the two halves meet
};

struct FurnitureProperties {
  int kind = furniture::floorDecoration;
  ClerkPosition clerkPosition = ClerkPosition::noExtraTile;
  /// The column of the level table that says how many such pieces the shop can have. Null if there is no limit.
  int LevelCapData::*limitColumn = nullptr;

  /// Returns the properties of a kind. All decoration has the same.
  static const FurnitureProperties& of(int kind);
  /// Whether people use furniture of that kind. The shop can only have a limited number of such pieces.
  bool isFunctional() const { return limitColumn; }
  static bool isWall(int kind) { return kind == furniture::wall || kind == furniture::wallVariant; }
  /// Whether furniture of that kind always faces the shop, so that its direction depends on its tile.
  static bool facesShop(int kind) { return isWall(kind) || kind == furniture::wallDecoration; }
  /// The layers of furniture on a tile, from the bottom up. A tile has room for one piece of each layer, but a door
  /// needs the tile for itself.
  enum Layer { doorway, rug, standing, hanging };
  static Layer layerOf(int kind);
  /// Whether the player can turn furniture of that kind.
  static bool isRotatable(int kind) {
    return of(kind).isFunctional() || kind == furniture::partition || kind == furniture::floorDecoration;
  }

  /// The tile where the clerk works; nullopt if no tile has to be kept free, or if it would be outside the map.
  std::optional<IntPoint> clerkTile(IntPoint tile, int direction) const;
};

/// The tile of a piece's second half. `tile` is the tile of the first half.
IntPoint secondHalfTile(IntPoint tile, int direction);
