#pragma once

#include <array>
#include <functional>
#include <string>
#include <vector>

// Who buys cash for a friend is thanked for it. At the next start each hears of it. What is told comes one after the
// other, and then `then`.

/// What friends have bought for the player.
namespace PopupOnePlusReceive {

/// Who, and what.
using Gifts = std::vector<std::array<std::string, 2>>;
void open(const Gifts& gifts, const std::function<void()>& then);

}  // namespace PopupOnePlusReceive

/// Who thanks the player for such a gift.
namespace PopupOnePlusThank {

/// The member's number, his name and his picture.
using Thanks = std::vector<std::array<std::string, 3>>;
void open(const Thanks& thanks, const std::function<void()>& then);

}  // namespace PopupOnePlusThank
