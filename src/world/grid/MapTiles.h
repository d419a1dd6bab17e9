#pragma once

#include "src/world/grid/FurnitureStacks.h"

/// What is on each tile of the map, which shows a shop and the street around it.
struct MapTiles {
  static MapTiles& shown() {
    static MapTiles tiles;
    return tiles;
  }

  TileLayer<int> groundTypes;  // type of the floor or of the street's ground; 0 for none
  TileLayer<bool> shopFloor;
  TileLayer<bool> shopWall;
  FurnitureStacks furniture;
};
