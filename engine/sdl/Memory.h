#pragma once

#include <cstddef>

/// Asks for pages of 2 MB where a block that was just allocated has room for them. To touch fresh memory for the
/// first time in pages of 4 KB takes longer than to decode a picture into it.
void useLargePages(void* block, size_t size);

/// From here on SDL's pictures are allocated so. Before anything else is asked of SDL.
void giveSdlLargePages();
