#pragma once

#include "content/draw/street/Town.h"

/// Plants and other things between the houses. Each is drawn at the middle of the room. Sizes are in pixels, unless
/// another unit is named.
namespace town {

void greenTree(const ShopProperties& room, double height = 100);
void cherryTree(const ShopProperties& room, double height = 100);
void cypress(const ShopProperties& room, double height = 90);
/// A hedge with blossoms. It begins at the middle of the room and is `length` tiles long. It leads up to the right if
/// `goesUp` is true, otherwise down to the right.
void hedge(const ShopProperties& room, double length, bool goesUp);
void clock(Canvas& canvas, double radius);
void lantern(const ShopProperties& room);
/// A table with chairs under a parasol.
void parasol(const ShopProperties& room, Color color);

}  // namespace town
