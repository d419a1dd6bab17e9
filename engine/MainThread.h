#pragma once

#include <functional>
#include <limits>

/// Runs the function on the main thread, at the start of one of the next frames and in the order of the calls. This
/// is the only way for background threads and Java threads to use engine objects.
void runOnMain(std::function<void()> function);

/// Runs the functions passed to runOnMain() so far. After `seconds` it starts no more and leaves the rest for the
/// next call. Otherwise a new shop, with its hundreds of pictures, would hold up a frame.
void runMainThreadQueue(double seconds = std::numeric_limits<double>::infinity());
