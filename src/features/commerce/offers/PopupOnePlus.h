#pragma once

#include <array>
#include <functional>
#include <string>
#include <vector>

// Friends can buy cash for each other, and thank each other for it. After the start of the game, the player gets a
// message about each present and each friend who says thank you, one after the other. `onAllClosed` is called after
// the last one, or at once if there is none.

/// Messages about what friends have bought for the player.
namespace PopupOnePlusReceive {

/// For each present the friend's name, and what it is.
using Gifts = std::vector<std::array<std::string, 2>>;
void open(const Gifts& gifts, const std::function<void()>& onAllClosed);

}  // namespace PopupOnePlusReceive

/// Messages about friends who thank the player for a present.
namespace PopupOnePlusThank {

/// For each friend the member number, the name and the picture.
using Thanks = std::vector<std::array<std::string, 3>>;
void open(const Thanks& thanks, const std::function<void()>& onAllClosed);

}  // namespace PopupOnePlusThank
