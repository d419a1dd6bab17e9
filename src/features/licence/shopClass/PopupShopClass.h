#pragma once

#include <functional>

struct ShopClassData;

/// Two pop-ups about a service that the shop can offer from now on. The first congratulates the player, the second
/// says that the service is registered.
namespace PopupShopClass {

/// `completedClass` is the class that the shop has just left. `onClosed` is called after the last pop-up.
void open(const ShopClassData& completedClass, const std::function<void()>& onClosed);

}  // namespace PopupShopClass
