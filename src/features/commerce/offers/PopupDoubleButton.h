#pragma once

#include <functional>

/// Warns the player before today's sale is closed, because it won't be offered again. `onClose` is called if the
/// player wants to close it all the same. It has to close the sale.
namespace PopupDoubleButton {

void open(const std::function<void()>& onClose);

}  // namespace PopupDoubleButton
