#pragma once

#include "src/world/grid/FurnitureStacks.h"

/// What is on each tile of the current shop and of the street around it.
struct Ground {
  static Ground& shown() {
    static Ground ground;
    return ground;
  }

  TileLayer<int> types;  // type of the floor or of the street's ground; 0 for none
  TileLayer<bool> shopFloor;
  TileLayer<bool> shopWall;
  FurnitureStacks furniture;
};
