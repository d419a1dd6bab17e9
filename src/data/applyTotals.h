#pragma once

#include <cstddef>
#include <initializer_list>

#include "src/app/FromAbove.h"
#include "src/net/Reply.h"

/// What the player was given and can still see on its way to him. The server's totals hold it already.
class RewardsUnderWay : public FromAbove<RewardsUnderWay> {
 public:
  virtual void count() = 0;

 protected:
  ~RewardsUnderWay() = default;
};

/// What the player has after an action, as a reply's "sdata" tells it.
enum class Total { gold, cash, experience, hearts, beautyProducts, level };

/// Whether all of these are told: a total below 0 stands for "unchanged".
bool hasTotals(const Reply& sdata, std::initializer_list<Total> wanted);

/// Takes over those of them that are told, with what the server doesn't know of yet; nothing counts twice. The level
/// only rises; true when it has.
///
///   if (applyTotals(sdata, {Total::experience, Total::level})) LevelUpManager::getInstance()->setM_bLevelUp(true);
bool applyTotals(const Reply& sdata, std::initializer_list<Total> wanted);
/// The same where one that is left out is used up.
bool applyTotalsLeft(const Reply& sdata, std::initializer_list<Total> wanted);
/// The same from a list that tells exactly these, one after the other, from its element `first`.
bool applyListedTotals(const Reply& list, std::initializer_list<Total> order, size_t first = 0);
