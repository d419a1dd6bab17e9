#pragma once

#include <functional>

/// Warns the player before today's sale is closed, because it won't be offered again. `onClose` is called if the
/// player still wants to close the sale, and has to close it.
namespace PopupDoubleButton {

void open(const std::function<void()>& onClose);

}  // namespace PopupDoubleButton
