#pragma once

#include <functional>

/// The last chance: whoever closes today's sale doesn't see it again.
namespace PopupDoubleButton {

void open(const std::function<void()>& leave);

}  // namespace PopupDoubleButton
