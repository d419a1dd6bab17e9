#pragma once

/// Messages that tell the player that he doesn't have enough of something.
namespace shortages {

/// The player can't buy something because `missing` hearts are missing. Hearts are a currency that comes from
/// friends.
void showTooFewHearts(int missing);
/// The player can't buy something because the shop isn't decorated well enough: `missing` more decoration points are
/// needed. Furniture gives these points.
void showTooLittleDecoration(int missing);

}  // namespace shortages
