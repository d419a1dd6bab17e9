#pragma once

#include <string>

namespace furnitureAdvice {

/// The advice about a button on a tab of the furniture shop. Empty if there is none, or if the player has already
/// seen it since the start of the game.
std::string getIfNew(int tab, int index);

}  // namespace furnitureAdvice
