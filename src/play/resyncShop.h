#pragma once

#include <functional>

/// Requests again what the player owns, and loads the shop again as soon as the player is doing nothing else. Call
/// this when it is unknown whether the server has carried out something that the player has paid for or should
/// receive. The game also calls it when a reply is lost (net/ZupCallBack.h).
void resyncShop();
/// Calls `requestData`, which requests the data that may have changed. Unlike resyncShop(), this doesn't load the
/// shop again. If the server doesn't answer at the moment, a message says that the game will check the result later.
void resyncData(void (*requestData)());
/// The play scene calls this when it starts to load a shop. resyncShop() then knows that the shop is being loaded
/// again.
void onShopLoadStarted();
/// Calls `callback` once, after the next time that resyncShop() has loaded the shop again.
void afterResync(const std::function<void()>& callback);
/// Compares a number before and after resyncShop() has loaded the shop again, for example how many clothes the player
/// owns. `getNumber` returns the number. If it has grown, calls `onIncreased` with the difference.
void afterResyncIfIncreased(const std::function<int()>& getNumber,
                            const std::function<void(int increase)>& onIncreased);
