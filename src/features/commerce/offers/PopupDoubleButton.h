#pragma once

#include <functional>

/// Warns the player before today's sale is closed, because it won't be offered again. `leave` has to close it.
namespace PopupDoubleButton {

void open(const std::function<void()>& leave);

}  // namespace PopupDoubleButton
