#pragma once

#include <functional>

/// Screens that lead to others, by Screen::lead(). Whoever closes one is back at the screen that has led there, as he
/// had left it; what it lists may have changed meanwhile: ZupBaseLayer::onReturned().
namespace wayBack {

/// The screen in front makes room for that one. Without a screen the shop does, and keeps what the player is at
/// there.
void leaveFor(int state);
/// The same for what is no screen and has closed by itself: `open` brings it back when that screen is closed.
void remember(int state, const std::function<void()>& open);
/// He goes elsewhere for good.
void forget();

// Told by the screens
void opened(int state);
void closed(int state);

}  // namespace wayBack
