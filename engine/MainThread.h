#pragma once

#include <functional>
#include <limits>

/// Runs the function on the main thread, at the start of one of the next frames and in the order of the calls. This
/// is the only way for background threads and Java threads to use engine objects.
void runOnMain(std::function<void()> function);

/// Runs the functions that were passed to runOnMain() before this call. After `seconds` it starts no more of them and
/// leaves the rest for the next call. Otherwise a new shop, with its hundreds of pictures, would delay a frame too
/// long.
void runMainThreadQueue(double seconds = std::numeric_limits<double>::infinity());
