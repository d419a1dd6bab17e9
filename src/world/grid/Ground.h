#pragma once

#include "src/world/grid/FurnitureStacks.h"

/// What lies and stands on the tiles of the shop shown and of the street around it.
struct Ground {
  static Ground& shown() {
    static Ground ground;
    return ground;
  }

  TileLayer<int> types;  // of the ground or floor that lies there; 0 for none
  TileLayer<bool> shopFloor;
  TileLayer<bool> shopWall;
  FurnitureStacks furniture;
};
