#include "src/world/grid/FurnitureStacks.h"

#include <algorithm>

int FurnitureStacks::at(IntPoint tile, int slot) const {
  return slot >= 0 && slot < slots ? stacks_.at(tile)[static_cast<size_t>(slot)] - 1 : nothing;
}

int FurnitureStacks::length(IntPoint tile) const {
  const auto stack = stacks_.at(tile);
  return static_cast<int>(std::ranges::find(stack, 0) - stack.begin());
}

int FurnitureStacks::slotOf(IntPoint tile, int piece) const {
  for (int slot = 0; slot < slots; ++slot)
    if (piece != nothing && at(tile, slot) == piece) return slot;
  return nothing;
}

bool FurnitureStacks::push(IntPoint tile, int piece) {
  const int slot = length(tile);
  if (slot == slots || !grid::holds(tile)) return false;
  replace(tile, slot, piece);
  return true;
}

void FurnitureStacks::replace(IntPoint tile, int slot, int piece) {
  if (slot < 0 || slot >= slots) return;
  auto stack = stacks_.at(tile);
  stack[static_cast<size_t>(slot)] = piece + 1;
  stacks_.set(tile, stack);
}

int FurnitureStacks::take(IntPoint tile, int slot) {
  const int piece = at(tile, slot);
  if (piece == nothing) return nothing;
  auto stack = stacks_.at(tile);
  std::rotate(stack.begin() + slot, stack.begin() + slot + 1, stack.end());
  stack.back() = 0;
  stacks_.set(tile, stack);
  return piece;
}
