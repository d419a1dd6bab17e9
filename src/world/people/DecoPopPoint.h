#pragma once

#include "src/world/dolls/CzupCharacter.h"

/// Counts what makes the player's shop popular (data/DecoPop.h), and lets customers come as often as it deserves.
namespace DecoPopPoint {

/// The decoration that stands in the shop. The player stays as popular as he was, since his clerks may still come.
void setPopPointWithShopDeco();
/// What somebody who wears this adds to it.
int popularityOf(const CzupCharacter::Items& worn);
/// What all clerks wear.
void UpdatePopularPoint();
/// The player has placed, moved or removed a piece. `onlyWhenMoved` is for one that he still holds: false, and
/// nothing is counted, when it lies where he picked it up.
bool updatePoint(bool onlyWhenMoved = false);
/// A reward, until the decoration is counted again.
void addFurniturePopPoint(int points);

}  // namespace DecoPopPoint
