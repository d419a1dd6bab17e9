#pragma once

#include <functional>
#include <vector>

#include "content/draw/Pictures.h"
#include "content/draw/furniture/Room.h"

/// A piece of the catalogue. `draw` is told how far its movement is, from 0 to just below 1.
struct Thing {
  int number;
  std::function<void(const Room&, double)> draw;
  int height = 100;  // pixels above the floor
  int frames = 1;
  bool isStill = false;  // until it is used
  int inRow = 1;         // so many together show what it is like
};

/// Their pictures as the game wants them: "Furniture<number>.png", hung by the lowest corner of the tile. What takes
/// two tiles is drawn once and cut in the middle of the second, which has the next number. Each has its portrait too.
std::vector<Picture> thingsOfOneTile(const std::vector<Thing>& things);
std::vector<Picture> thingsOfTwoTiles(const std::vector<Thing>& things);
