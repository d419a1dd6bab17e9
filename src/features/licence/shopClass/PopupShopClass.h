#pragma once

#include <functional>

struct ShopClassData;

/// Two pop-ups about a service that the shop can offer from now on. The first congratulates the player, the second
/// says that the service is registered.
namespace PopupShopClass {

/// `left` is the class that the shop has just completed. `then` is called when the player has closed the last pop-up.
void open(const ShopClassData& left, const std::function<void()>& then);

}  // namespace PopupShopClass
