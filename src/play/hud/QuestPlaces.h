#pragma once

#include <array>
#include <functional>
#include <vector>

#include "src/data/quests/QuestSlots.h"

/// The places of the quests' buttons, which stand in a column at the edge of the screen. A quest is known by its
/// slot, a number that stays the same while the quest lasts (QuestSlots.h). The place of its button can change.
/// Places count from 1, and each page of the column has three.
class QuestPlaces {
 public:
  static constexpr int placesPerPage = 3;

  /// Returns the slot's place. If the slot has none yet, it gets the first free place. Returns 0 if all places are
  /// taken.
  int add(int slot);
  /// Returns the slot's place, or 0 if it has none.
  int placeOf(int slot) const;
  /// Frees the slot's place. The other slots keep theirs.
  void remove(int slot);
  int count() const;
  /// The slots in the order of their places. Free places are left out.
  std::vector<int> slots() const;

  /// Frees the first place whose slot may move. `mustStay` returns whether a slot has to keep its place. Each slot
  /// that may move takes the place of the next one that may move, until one of them reaches a free place. Does
  /// nothing if no place is free.
  void freeFirstPlace(const std::function<bool(int slot)>& mustStay);
  /// Moves slots up, so that there is no free place between them. If the current page has no buttons after that, the
  /// last page is shown.
  void closeGaps();

  /// The y coordinate of a place on its page, in window coordinates.
  static float yOfPlace(int place);

  // Pages, from 0
  int currentPage = 0;
  bool isOnCurrentPage(int place) const { return place > 0 && (place - 1) / placesPerPage == currentPage; }
  /// After the last page comes the first.
  void showNext() { currentPage = currentPage < lastPage() ? currentPage + 1 : 0; }
  void showPrevious() { currentPage = currentPage > 0 ? currentPage - 1 : lastPage(); }

 private:
  int lastPage() const;

  std::array<int, questSlots::count> slotsByPlace_{};  // the index is the place - 1; 0 for a free place
};
