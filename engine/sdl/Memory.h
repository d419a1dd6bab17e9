#pragma once

#include <cstddef>

/// Asks the system to use pages of 2 MB for a block that was just allocated, except at its edges, which don't fill a
/// page. With pages of 4 KB, the first access to new memory takes longer than decoding a picture into it.
void useLargePages(void* block, size_t size);

/// From now on, SDL allocates pictures in this way. Has to be called before any other function of SDL.
void useLargePagesInSdl();
