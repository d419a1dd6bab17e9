#pragma once

#include <functional>
#include <limits>

/// Hands work to the main thread: it runs at the start of a frame, in the order it was handed over.
/// Worker threads and Java threads touch engine objects only this way.
void runOnMain(std::function<void()> work);

/// Runs what was handed over so far, as much as can be begun in that time: a shop brings hundreds of pictures at
/// once. The rest has its turn with the next call.
void runHandedOver(double seconds = std::numeric_limits<double>::infinity());
