#pragma once

#include "src/world/dolls/CzupCharacter.h"

/// Counts the points that make the player's shop popular (see data/DecoPop.h). They also decide how often customers
/// come.
namespace DecoPopPoint {

/// Only counts the points for the furniture in the shop. UpdatePopularPoint() and updatePoint() also lower the
/// player's popularity if the points no longer allow it. That needs the clerks' clothes, which may not have been
/// loaded yet.
void setPopPointWithShopDeco();
/// The points for the clothes that one person wears.
int popularityOfClothes(const CzupCharacter::Items& worn);
/// Counts the clothes and the furniture again after clerks or their clothes have changed. A new player has no shop
/// yet, so only the clothes are counted.
void UpdatePopularPoint();
/// Counts the furniture again after the player has placed, moved or removed a piece. If `onlyIfOnNewTile` is true and
/// the piece that the player is holding is still on its old tile, counts nothing and returns false.
bool updatePoint(bool onlyIfOnNewTile = false);
/// Adds the points for a new piece of furniture. They are replaced when all furniture is counted again.
void addFurniturePopPoint(int points);

}  // namespace DecoPopPoint
