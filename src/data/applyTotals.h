#pragma once

#include <cstddef>
#include <initializer_list>

#include "src/app/UpperLayerInterface.h"
#include "src/net/Reply.h"

/// Rewards that are still flying to their counters on the screen. addAllToTotals() adds them to the player's totals
/// at once. The game does this before it takes over totals from the server, which already include these rewards.
/// Otherwise the rewards would be added later and count twice.
class FlyingRewards : public UpperLayerInterface<FlyingRewards> {
 public:
  virtual void addAllToTotals() = 0;

 protected:
  ~FlyingRewards() = default;
};

/// The totals that the server sends after an action: how much the player now has. Replies contain them in "sdata".
enum class Total { gold, cash, experience, hearts, beautyProducts, level };

/// Whether the reply contains all of these totals. A total below 0 means "unchanged", and counts as missing.
bool hasTotals(const Reply& sdata, std::initializer_list<Total> wanted);

/// Sets the player's totals to those in the reply, and adds what the player has earned since the last save. The level
/// never falls. Returns true if it has risen:
///
///   if (applyTotals(sdata, {Total::experience, Total::level})) LevelUpManager::getInstance()->setM_bLevelUp(true);
bool applyTotals(const Reply& sdata, std::initializer_list<Total> wanted);
/// Like applyTotals(), but a total that is missing in the reply becomes 0.
bool applyTotalsOrZero(const Reply& sdata, std::initializer_list<Total> wanted);
/// Like applyTotals(), for a list of numbers without names. `order` says which totals they are. The first one is the
/// element `firstIndex` of the list.
bool applyListedTotals(const Reply& list, std::initializer_list<Total> order, size_t firstIndex = 0);
