#include "src/play/hud/QuestIcons.h"

#include <algorithm>
#include <iterator>
#include <utility>

int QuestIcons::add(int slot) {
  if (const int place = placeOf(slot)) return place;
  const auto free = std::ranges::find(places_, 0);
  if (free == places_.end()) return 0;
  *free = slot;
  return placeOf(slot);
}

int QuestIcons::placeOf(int slot) const {
  const auto place = std::ranges::find(places_, slot);
  return slot <= 0 || place == places_.end() ? 0 : static_cast<int>(place - places_.begin()) + 1;
}

void QuestIcons::remove(int slot) { std::ranges::replace(places_, slot, 0); }

int QuestIcons::count() const { return static_cast<int>(slots().size()); }

std::vector<int> QuestIcons::slots() const {
  std::vector<int> slots;
  std::ranges::copy_if(places_, std::back_inserter(slots), [](int slot) { return slot != 0; });
  return slots;
}

void QuestIcons::freeFirstPlace(const std::function<bool(int slot)>& mustStay) {
  if (!std::ranges::count(places_, 0)) return;
  // Each slot that may move takes the place of the next one that may move, until one reaches a free place.
  int movingSlot = 0;
  for (int& slot : places_) {
    const bool wasFree = slot == 0;
    if (wasFree || !mustStay(slot)) std::swap(slot, movingSlot);
    if (wasFree) return;
  }
}

float QuestIcons::yOfPlace(int place) {
  constexpr float highest = 205, step = 52;
  return highest - step * static_cast<float>((place - 1) % perPage);
}

void QuestIcons::closeGaps() {
  std::ranges::fill(std::ranges::remove(places_, 0), 0);
  page = std::min(page, lastPage());
}

int QuestIcons::lastPage() const { return std::max(0, count() - 1) / perPage; }
