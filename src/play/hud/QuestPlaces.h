#pragma once

#include <array>
#include <functional>
#include <vector>

#include "src/data/quests/QuestSlots.h"

/// The order of the quests' buttons at the edge of the screen. A quest is known by its slot, a number that never
/// changes while the quest lasts (QuestSlots.h). Its place says where its button is now. Places count from 1, and
/// each page has three.
class QuestPlaces {
 public:
  static constexpr int placesPerPage = 3;

  /// Returns the slot's place. If it has none yet, it gets the first free one. Returns 0 if all are taken.
  int add(int slot);
  /// The slot's place, or 0 if it has none.
  int placeOf(int slot) const;
  void remove(int slot);
  int count() const;
  /// The slots in the order of their places. Free places are left out.
  std::vector<int> slots() const;

  /// Frees the first place whose slot needn't stay. The slots below move down, past those that stay.
  void freeFirstPlace(const std::function<bool(int slot)>& mustStay);
  /// Closes the gaps. If the current page is empty then, the last page is shown.
  void closeGaps();

  /// The y coordinate of a place, in window coordinates.
  static float yOfPlace(int place);

  // Pages, from 0
  int page = 0;
  bool isOnPage(int place) const { return place > 0 && (place - 1) / placesPerPage == page; }
  void showNext() { page = page < lastPage() ? page + 1 : 0; }
  void showPrevious() { page = page > 0 ? page - 1 : lastPage(); }

 private:
  int lastPage() const;

  std::array<int, questSlots::count> slotsByPlace_{};
};
