#pragma once

#include <functional>

struct ShopClassData;

/// Congratulates on the service that a shop may offer from now on, and has it registered with the beauty association.
namespace PopupShopClass {

/// `left` is the class that the shop has left behind.
void open(const ShopClassData& left, const std::function<void()>& then);

}  // namespace PopupShopClass
