#pragma once

#include <functional>

/// Hands work to the main thread: it runs at the start of the next frame, in the order it was handed over.
/// Worker threads and Java threads touch engine objects only this way.
void runOnMain(std::function<void()> work);

/// Runs what was handed over so far; the director calls it as a frame begins.
void runHandedOver();
