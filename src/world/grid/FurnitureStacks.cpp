#include "src/world/grid/FurnitureStacks.h"

#include <algorithm>

int FurnitureStacks::objectIdAt(IntPoint tile, int slot) const {
  return slot >= 0 && slot < slotCount ? stacks_.at(tile).pieces[static_cast<size_t>(slot)] : nothing;
}

int FurnitureStacks::pieceCount(IntPoint tile) const {
  const auto stack = stacks_.at(tile).pieces;
  return static_cast<int>(std::ranges::find(stack, nothing) - stack.begin());
}

int FurnitureStacks::slotOf(IntPoint tile, int objectId) const {
  const auto stack = stacks_.at(tile).pieces;
  const auto slot = std::ranges::find(stack, objectId);
  return slot == stack.end() || objectId == nothing ? nothing : static_cast<int>(slot - stack.begin());
}

bool FurnitureStacks::insert(IntPoint tile, int slot, int objectId) {
  if (pieceCount(tile) == slotCount || !grid::contains(tile)) return false;
  Stack stack = stacks_.at(tile);
  const auto slotInStack = stack.pieces.begin() + slot;
  std::copy_backward(slotInStack, stack.pieces.end() - 1, stack.pieces.end());
  *slotInStack = objectId;
  stacks_.set(tile, stack);
  return true;
}

void FurnitureStacks::remove(IntPoint tile, int objectId) {
  Stack stack = stacks_.at(tile);
  std::ranges::fill(std::ranges::remove(stack.pieces, objectId), nothing);
  stacks_.set(tile, stack);
}
