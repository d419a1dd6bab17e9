#pragma once

#include <span>

/// Requests about the player himself.
namespace ZupSendDataUser {

// Accounts and shops
void callGameInit();
/// Loads the shop that is to be shown, a friend's or the player's own.
void callFriendInit();
/// `worn` contains the new player's clothes: an item for each slot of the doll.
void callNewCharacMake(int gender, std::span<const int> worn);
void callGetServerTime();

/// Asks which friends have thanked the player for a gift of cash.
void callGiftCashThank();
/// Asks how long the hired cleaner will stay.
void callGetAutoTrashInfo();

}  // namespace ZupSendDataUser

namespace ZupSendData {

/// Sends the number of action points, and for how long the next ones have been growing.
void saveAP();
void callConfirmLevelUp();
/// Requests the clothes orders that friends have sent to the player.
void callOrderListR(int status);

}  // namespace ZupSendData
