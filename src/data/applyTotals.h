#pragma once

#include <cstddef>
#include <initializer_list>

#include "src/app/UpperLayerInterface.h"
#include "src/net/Reply.h"

/// Rewards that are still flying to their counters on the screen. The server's totals already include them, so
/// addAllToTotals() has to add them before the totals are taken over. Otherwise they would count twice.
class FlyingRewards : public UpperLayerInterface<FlyingRewards> {
 public:
  virtual void addAllToTotals() = 0;

 protected:
  ~FlyingRewards() = default;
};

/// The amounts that the player has after an action. Replies contain them in "sdata".
enum class Total { gold, cash, experience, hearts, beautyProducts, level };

/// Whether the reply contains all of these totals. A total below 0 means "unchanged" and counts as missing.
bool hasTotals(const Reply& sdata, std::initializer_list<Total> wanted);

/// Sets the player's totals to those that the reply contains, and adds what was earned but isn't saved yet. The level
/// never falls. Returns true if it has risen.
///
///   if (applyTotals(sdata, {Total::experience, Total::level})) LevelUpManager::getInstance()->setM_bLevelUp(true);
bool applyTotals(const Reply& sdata, std::initializer_list<Total> wanted);
/// Like applyTotals(), but a missing total means that the player has nothing left.
bool applyTotalsOrZero(const Reply& sdata, std::initializer_list<Total> wanted);
/// Like applyTotals(), for a list that contains exactly these totals in this order, from its element `first` on.
bool applyListedTotals(const Reply& list, std::initializer_list<Total> order, size_t first = 0);
