#pragma once

#include <functional>
#include <limits>

/// Runs the function on the main thread, at the start of one of the next frames and in the order of the calls. This
/// is the only way for worker threads and Java threads to use engine objects.
void runOnMain(std::function<void()> work);

/// Runs the functions passed to runOnMain() so far. After `seconds` it starts no more and leaves the rest for the
/// next call, because a shop brings hundreds of pictures at once.
void runMainThreadQueue(double seconds = std::numeric_limits<double>::infinity());
