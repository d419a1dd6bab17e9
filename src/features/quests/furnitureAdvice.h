#pragma once

#include <string>

namespace furnitureAdvice {

/// What somebody who knows the business says about a button on a tab of the furniture shop. "" when there is nothing
/// to say, or when he has heard it since the game began.
std::string about(int tab, int index);

}  // namespace furnitureAdvice
