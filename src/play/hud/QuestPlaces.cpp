#include "src/play/hud/QuestPlaces.h"

#include <algorithm>
#include <iterator>
#include <utility>

int QuestPlaces::add(int slot) {
  if (const int place = placeOf(slot)) return place;
  const auto freePlace = std::ranges::find(slotsByPlace_, 0);
  if (freePlace == slotsByPlace_.end()) return 0;
  *freePlace = slot;
  return placeOf(slot);
}

int QuestPlaces::placeOf(int slot) const {
  const auto place = std::ranges::find(slotsByPlace_, slot);
  return slot <= 0 || place == slotsByPlace_.end() ? 0 : static_cast<int>(place - slotsByPlace_.begin()) + 1;
}

void QuestPlaces::remove(int slot) { std::ranges::replace(slotsByPlace_, slot, 0); }

int QuestPlaces::count() const { return static_cast<int>(slots().size()); }

std::vector<int> QuestPlaces::slots() const {
  std::vector<int> slots;
  std::ranges::copy_if(slotsByPlace_, std::back_inserter(slots), [](int slot) { return slot != 0; });
  return slots;
}

void QuestPlaces::freeFirstPlace(const std::function<bool(int slot)>& mustStay) {
  if (!std::ranges::count(slotsByPlace_, 0)) return;
  int movingSlot = 0;
  for (int& slot : slotsByPlace_) {
    const bool wasFree = slot == 0;
    if (wasFree || !mustStay(slot)) std::swap(slot, movingSlot);
    if (wasFree) return;
  }
}

float QuestPlaces::yOfPlace(int place) {
  constexpr float firstPlaceY = 205, distance = 52;
  return firstPlaceY - distance * static_cast<float>((place - 1) % placesPerPage);
}

void QuestPlaces::closeGaps() {
  std::ranges::fill(std::ranges::remove(slotsByPlace_, 0), 0);
  currentPage = std::min(currentPage, lastPage());
}

int QuestPlaces::lastPage() const { return std::max(0, count() - 1) / placesPerPage; }
