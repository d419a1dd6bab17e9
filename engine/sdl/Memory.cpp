#include "engine/sdl/Memory.h"

#include <SDL.h>
#include <malloc.h>
#include <sys/mman.h>

#include <atomic>
#include <cstdint>
#include <cstdlib>
#include <cstring>

namespace {

constexpr size_t largePageSize = 2 << 20;  // in bytes

/// The large block that was freed last. It is used again for the next large block: after a picture is decoded, for
/// example, its texture needs the same amount. New memory is slow; on virtual machines, a single page can take 8 ms.
std::atomic<void*> spareBlock = nullptr;

void release(void* block) {
  if (block && malloc_usable_size(block) >= largePageSize) block = spareBlock.exchange(block);
  std::free(block);
}

/// Returns null if there is no spare block, if it is too small, or if more than half of it would be wasted.
void* takeSpare(size_t size) {
  void* block = spareBlock.exchange(nullptr);
  const size_t spareSize = block ? malloc_usable_size(block) : 0;
  if (spareSize >= size && spareSize / 2 <= size) return block;
  release(block);
  return nullptr;
}

void* allocate(size_t size) {
  if (size < largePageSize) return std::malloc(size);
  if (void* block = takeSpare(size)) return block;
  void* block = std::aligned_alloc(largePageSize, (size + largePageSize - 1) / largePageSize * largePageSize);
  if (block) useLargePages(block, size);
  return block;
}

/// Like allocate(), for `count` items of `size` bytes that are all 0.
void* allocateZeros(size_t count, size_t size) {
  if (count * size < largePageSize) return std::calloc(count, size);
  void* block = allocate(count * size);
  return block ? std::memset(block, 0, count * size) : nullptr;
}

}  // namespace

void useLargePages(void* block, size_t size) {
  const auto blockStart = reinterpret_cast<uintptr_t>(block);
  const uintptr_t firstPage = (blockStart + largePageSize - 1) / largePageSize * largePageSize,
                  pagesEnd = (blockStart + size) / largePageSize * largePageSize;
  if (firstPage < pagesEnd) madvise(reinterpret_cast<void*>(firstPage), pagesEnd - firstPage, MADV_HUGEPAGE);
}

void useLargePagesInSdl() { SDL_SetMemoryFunctions(allocate, allocateZeros, std::realloc, release); }
