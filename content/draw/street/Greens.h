#pragma once

#include "content/draw/street/Town.h"

/// What grows and stands between the houses. Each stands on the room's middle; sizes are in pixels.
namespace town {

void greenTree(const Room& room, double height = 100);
void cherryTree(const Room& room, double height = 100);
void cypress(const Room& room, double height = 90);
/// With blossoms, from there on so many tiles up to the right, or down to the right.
void hedge(const Room& room, double length, bool goesUp);
/// A clock's face.
void clock(Canvas& canvas, double radius);
void lantern(const Room& room);
/// A table with chairs under a parasol.
void parasol(const Room& room, Color color);

}  // namespace town
