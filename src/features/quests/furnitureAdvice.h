#pragma once

#include <string>

namespace furnitureAdvice {

/// Returns the advice about a button on a tab of the furniture shop (FurnitureTabs.h). Each advice is only returned
/// once after a start of the game; later, and for buttons without advice, the text is empty.
std::string getIfNew(int tab, int buttonIndex);

}  // namespace furnitureAdvice
