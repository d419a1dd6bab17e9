#pragma once

#include <array>
#include <functional>
#include <vector>

#include "src/data/quests/QuestSlots.h"

/// Where the quests' buttons stand at the edge of the screen: places from 1 on, three to a page.
class QuestIcons {
 public:
  static constexpr int perPage = 3;

  /// The slot's place, the first free one when it has none yet. 0 when all are taken.
  int add(int slot);
  /// 0 when it has none.
  int placeOf(int slot) const;
  bool remove(int slot);
  int count() const;
  /// The slots in the order of their places, without the free ones.
  std::vector<int> slots() const;

  /// Frees the highest place that can be: those that stay keep theirs, the others move down past them.
  void makeRoom(const std::function<bool(int slot)>& stays);
  /// Closes the gaps. The page goes with its last icon.
  void moveUp();

  /// Of a place, in the window.
  static float heightOf(int place);

  // Pages, from 0
  int page = 0;
  bool isOnPage(int place) const { return place > 0 && (place - 1) / perPage == page; }
  void showNext() { page = page < lastPage() ? page + 1 : 0; }
  void showPrevious() { page = page > 0 ? page - 1 : lastPage(); }

 private:
  int lastPage() const;

  std::array<int, questSlots::count> places_{};
};
