#pragma once

#include <functional>

/// Call this when it is unknown whether the server has carried out something that the player has paid for or should
/// receive. The player is told that this takes a moment, and what he owns is requested again. As soon as he does
/// nothing else, his shop is loaded again too. Unclear replies call this automatically (net/ZupCallBack.h).
void resyncShop();
/// Like resyncShop(), but only calls `requestData`, which requests the data that may have changed. The shop isn't
/// loaded again. If the server doesn't answer, the player is told that this takes a moment.
void resyncData(void (*requestData)());
/// The play scene calls this when it starts to load a shop.
void onShopLoadStarted();
/// Calls `callback` once, when resyncShop() has loaded the shop again.
void afterResync(const std::function<void()>& callback);
/// Calls `countOwned` now, and again when resyncShop() has loaded the shop. If the count has grown, calls `onMore`
/// with the difference.
void afterResyncIfMore(const std::function<int()>& countOwned, const std::function<void(int more)>& onMore);
