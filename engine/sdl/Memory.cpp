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

/// The large block that was released last. It is kept for the next large block: for example, a picture's texture
/// needs as much memory as the decoded picture before it. New memory is slow: on virtual machines, a single page can
/// take 8 ms.
std::atomic<void*> spareBlock = nullptr;

/// Keeps a large block as the new spare block and frees the old one. Frees a small block at once.
void release(void* block) {
  if (block && malloc_usable_size(block) >= largePageSize) block = spareBlock.exchange(block);
  std::free(block);
}

/// Returns the spare block. Returns null if there is none, if it is too small, or if more than half of it would be
/// wasted.
void* takeSpareBlock(size_t size) {
  void* block = spareBlock.exchange(nullptr);
  const size_t spareSize = block ? malloc_usable_size(block) : 0;
  if (spareSize >= size && spareSize / 2 <= size) return block;
  release(block);
  return nullptr;
}

void* allocate(size_t size) {
  if (size < largePageSize) return std::malloc(size);
  if (void* block = takeSpareBlock(size)) return block;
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
