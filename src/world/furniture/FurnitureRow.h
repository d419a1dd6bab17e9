#pragma once

#include <optional>

#include "src/app/FurnitureKind.h"
#include "src/app/IntPoint.h"

struct LevelCapData;

/// Beside a piece that people use, where the clerk works; unturned, and mirrored when the piece is.
enum class Beside {
  nothing,
  behind,     // down-left, behind the chair
  before,     // down-right, before it
  atTheHead,  // beyond the second tile
  alongside   // above, where both tiles meet
};

/// What there is to know of a kind of furniture.
struct FurnitureRow {
  int kind = furniture::floorDecoration;
  Beside clerk = Beside::nothing;
  int LevelCapData::*cap = nullptr;  // how many the player's level allows

  /// A plain row for everything that only stands there.
  static const FurnitureRow& of(int kind);
  /// By clerks or customers. Just of these the shop can't have any number.
  bool isUsed() const { return cap; }
  static bool isWall(int kind) { return kind == furniture::wall || kind == furniture::wallVariant; }
  /// Which way it is turned follows from where it is.
  static bool facesShop(int kind) { return isWall(kind) || kind == furniture::wallDecoration; }
  /// Of what shares a tile, the lower lies beneath. There is one of each; a door has its tile to itself.
  enum Layer { doorway, rug, standing, hanging };
  static Layer layerOf(int kind);
  static bool isRotatable(int kind) {
    return kind == furniture::cut || kind == furniture::floorDecoration ||
           (kind >= furniture::perm && kind <= furniture::partition);
  }

  /// Nothing when the kind keeps none free, or it would lie outside the map.
  std::optional<IntPoint> clerkTile(IntPoint tile, int direction) const;
};

/// The second tile of what takes two.
IntPoint secondTile(IntPoint tile, int direction);
