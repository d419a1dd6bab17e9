#pragma once

#include <span>

/// Requests about the player himself.
namespace ZupSendDataUser {

// Accounts and shops
void callGameInit();
/// Loads the shop that is to be shown, a friend's or the player's own.
void callFriendInit();
/// `worn` is what the new player's paper doll wears, an item for each of its parts.
void callNewCharacMake(int gender, std::span<const int> worn);
void callGetServerTime();

// What is given, and what works for a while
void callGiftCashThank();
void callGetAutoTrashInfo();

}  // namespace ZupSendDataUser

namespace ZupSendData {

/// How many action points there are, and since when the next one grows.
void saveAP();
void callConfirmLevelUp();
/// The clothes that friends have ordered from him.
void callOrderListR(int status);

}  // namespace ZupSendData
