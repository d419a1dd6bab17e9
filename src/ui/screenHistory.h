#pragma once

#include <functional>

/// When a screen leads to another one (Screen::openWithReturn()), these functions remember the way back. When the
/// player closes the new screen, the old one appears again as he has left it. ZupBaseLayer::onReturned() can update
/// what has changed. If a new level has to be announced, the player returns to the shop instead.
namespace screenHistory {

/// Removes the open screen to make room for the one with this state, and remembers the way back. Does nothing if no
/// screen is open.
void suspendScreenFor(int state);
/// Calls `openAgain` when the screen with this state closes. The friend list uses this. It doesn't count as a
/// screen, because it covers only a part of the shop, but has to come back like one.
void callWhenClosed(int state, const std::function<void()>& openAgain);
/// Forgets the way back. When the open screen closes, the player returns to the shop.
void clear();

void onScreenOpened(int state);
void onScreenClosed(int state);

}  // namespace screenHistory
