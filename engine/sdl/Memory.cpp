#include "engine/sdl/Memory.h"

#include <SDL.h>
#include <sys/mman.h>

#include <cstdint>
#include <cstdlib>
#include <cstring>

namespace {

constexpr size_t page = 2 << 20;

void* allocate(size_t size) {
  if (size < page) return std::malloc(size);
  void* block = std::aligned_alloc(page, (size + page - 1) / page * page);
  if (block) useLargePages(block, size);
  return block;
}

void* allocateZeros(size_t count, size_t size) {
  if (count * size < page) return std::calloc(count, size);
  void* block = allocate(count * size);
  return block ? std::memset(block, 0, count * size) : nullptr;
}

}  // namespace

void useLargePages(void* block, size_t size) {
  const auto begin = reinterpret_cast<uintptr_t>(block);
  const uintptr_t first = (begin + page - 1) / page * page, end = (begin + size) / page * page;
  if (first < end) madvise(reinterpret_cast<void*>(first), end - first, MADV_HUGEPAGE);
}

void giveSdlLargePages() { SDL_SetMemoryFunctions(allocate, allocateZeros, std::realloc, std::free); }
