#pragma once

#include <initializer_list>

#include "src/net/Reply.h"

/// What the player has after an action, as a reply's "sdata" tells it.
enum class Total { gold, cash, experience, hearts, beautyProducts, level };

/// Whether all of these are told: a total below 0 stands for "unchanged".
bool hasTotals(const Reply& sdata, std::initializer_list<Total> wanted);

/// Takes over those of them that are told, and refreshes their labels. The level only rises; true when it has.
///
///   if (applyTotals(reply["sdata"], {Total::gold, Total::cash, Total::level})) showLevelUp();
bool applyTotals(const Reply& sdata, std::initializer_list<Total> wanted);

/// Takes a price that the server has charged, and refreshes the label. `money` is the server's: 1 gold, 2 cash,
/// 3 hearts; nothing else costs anything.
void pay(int money, int price);
