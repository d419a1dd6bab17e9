#pragma once

#include <functional>

struct ShopClassData;

/// Two pop-ups about a service that the shop can offer from now on. The first congratulates the player, the second
/// says that the service is registered.
namespace PopupShopClass {

/// The class of a shop rises with the player's level. `completedClass` is the one that the shop has just left for the
/// next. `onClosed` is called when the player has closed the last pop-up.
void open(const ShopClassData& completedClass, const std::function<void()>& onClosed);

}  // namespace PopupShopClass
