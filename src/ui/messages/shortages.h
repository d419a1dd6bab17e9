#pragma once

#include <functional>

/// Messages that tell the player that he doesn't have enough of something. `then` is called after OK.
namespace shortages {

void showHearts(int missing, const std::function<void()>& then);
/// `missing` is the number of missing points for the shop's decoration.
void showDecoration(int missing, const std::function<void()>& then);

}  // namespace shortages
