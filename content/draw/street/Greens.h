#pragma once

#include "content/draw/street/Town.h"

/// Plants and other things between the houses. Each is drawn at the middle of the room. Sizes are in pixels, unless
/// another unit is named.
namespace town {

void greenTree(const Room& room, double height = 100);
void cherryTree(const Room& room, double height = 100);
void cypress(const Room& room, double height = 90);
/// A hedge with blossoms. It begins at the middle of the room and is `length` tiles long. It leads up to the right if
/// `goesUp` is true, otherwise down to the right.
void hedge(const Room& room, double length, bool goesUp);
/// A clock's face.
void clock(Canvas& canvas, double radius);
void lantern(const Room& room);
/// A table with chairs under a parasol.
void parasol(const Room& room, Color color);

}  // namespace town
