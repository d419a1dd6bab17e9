#pragma once

#include <functional>

/// What the player has too little of, whatever he wanted. `then` is for the screen that asked, which waits meanwhile.
namespace shortages {

void showHearts(int missing, const std::function<void()>& then);
/// Points for the decoration of the shop.
void showDecoration(int missing, const std::function<void()>& then);

}  // namespace shortages
