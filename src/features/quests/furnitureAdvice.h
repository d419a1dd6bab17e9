#pragma once

#include <string>

namespace furnitureAdvice {

/// Returns the advice about a button on a tab of the furniture shop (FurnitureTabs.h). Returns an empty text if there
/// is no advice, or if it was returned before since the player signed in.
std::string getIfNew(int tab, int buttonIndex);

}  // namespace furnitureAdvice
