#pragma once

#include <functional>
#include <vector>

#include "content/draw/Pictures.h"
#include "content/draw/furniture/Room.h"

/// A piece of furniture. The number that `draw` gets is the progress of its animation, from 0 to just below 1.
struct Thing {
  int number;
  std::function<void(const ShopProperties&, double)> draw;
  int height = 100;  // pixels above the floor
  int frames = 1;
  bool movesOnlyInUse = false;
  int inRow = 1;  // how many the furniture shop shows side by side
};

/// These create the pictures for the map, "Furniture<number>.png", and a portrait of each piece. The middle of a
/// picture's lower edge is at the lowest corner of the tile. A piece on two tiles is cut in the middle of the second
/// tile, whose picture has the next number.
std::vector<Picture> thingsOfOneTile(const std::vector<Thing>& things);
std::vector<Picture> thingsOfTwoTiles(const std::vector<Thing>& things);
