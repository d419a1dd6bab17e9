#pragma once

#include <functional>

/// Warns the player before today's sale is closed, because it won't be offered again. `closeSale` is called if the
/// player still wants to close the sale.
namespace PopupDoubleButton {

void open(const std::function<void()>& closeSale);

}  // namespace PopupDoubleButton
