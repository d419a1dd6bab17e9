#include "src/world/grid/FurnitureStacks.h"

#include <algorithm>

int FurnitureStacks::at(IntPoint tile, int slot) const {
  return slot >= 0 && slot < slots ? stacks_.at(tile).pieces[static_cast<size_t>(slot)] : nothing;
}

int FurnitureStacks::length(IntPoint tile) const {
  const auto stack = stacks_.at(tile).pieces;
  return static_cast<int>(std::ranges::find(stack, nothing) - stack.begin());
}

int FurnitureStacks::slotOf(IntPoint tile, int piece) const {
  const auto stack = stacks_.at(tile).pieces;
  const auto slot = std::ranges::find(stack, piece);
  return slot == stack.end() || piece == nothing ? nothing : static_cast<int>(slot - stack.begin());
}

bool FurnitureStacks::insert(IntPoint tile, int slot, int piece) {
  if (length(tile) == slots || !grid::contains(tile)) return false;
  Stack stack = stacks_.at(tile);
  const auto place = stack.pieces.begin() + slot;
  std::copy_backward(place, stack.pieces.end() - 1, stack.pieces.end());
  *place = piece;
  stacks_.set(tile, stack);
  return true;
}

void FurnitureStacks::remove(IntPoint tile, int piece) {
  Stack stack = stacks_.at(tile);
  std::ranges::fill(std::ranges::remove(stack.pieces, piece), nothing);
  stacks_.set(tile, stack);
}
