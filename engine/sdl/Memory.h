#pragma once

#include <cstddef>

/// Asks the system to use pages of 2 MB for a block of memory that was just allocated. With the usual pages of 4 KB,
/// the first access to new memory takes longer than decoding a picture into it.
void useLargePages(void* block, size_t size);

/// From now on, SDL uses large pages for its pictures. Has to be called before any other function of SDL.
void useLargePagesInSdl();
