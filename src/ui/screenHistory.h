#pragma once

#include <functional>

/// When a screen leads to another one (Screen::lead()), these functions remember the way back. When the player closes
/// the new screen, the old one appears again as he has left it. ZupBaseLayer::onReturned() can update what has
/// changed.
namespace screenHistory {

/// Removes the open screen to make room for the one with this state. It comes back when the new screen closes. Does
/// nothing if no screen is open.
void leaveFor(int state);
/// For something that isn't a screen, and that has closed itself: `open` is called when the screen with this state
/// closes.
void remember(int state, const std::function<void()>& open);
/// Forgets the way back. When the open screen closes, the player returns to the shop.
void forget();

// Called when a screen has opened or closed
void opened(int state);
void closed(int state);

}  // namespace screenHistory
