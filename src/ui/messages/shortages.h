#pragma once

/// Messages that tell the player that he doesn't have enough of something.
namespace shortages {

/// `missing` is the number of missing hearts.
void showHearts(int missing);
/// `missing` is the number of missing points for the shop's decoration.
void showDecoration(int missing);

}  // namespace shortages
