#pragma once

#include <span>

/// Requests about the player himself.
namespace ZupSendDataUser {

// Accounts and shops
/// Signs the player in. The start-up reply contains his shop.
void callGameInit();
/// Loads the shop that is to be shown, a friend's or the player's own.
void callFriendInit();
/// Creates the account of a new player. `wornItems` contains the clothes of the shop master, who stands for the
/// player: the item in each slot of his picture (CzupCharacter::Slot).
void callNewCharacMake(int gender, std::span<const int> wornItems);
void callGetServerTime();

/// Asks which friends have thanked the player for a gift of cash.
void callGiftCashThank();
/// Asks when the cleaning service ends that the player has bought (AllCleanDataManager).
void callGetAutoTrashInfo();

}  // namespace ZupSendDataUser

namespace ZupSendData {

/// Sends the number of action points, and for how long the next ones have been growing.
void saveAP();
/// Tells the server that the player has reached his current level.
void callConfirmLevelUp();
/// Requests the clothes orders that friends have sent to the player: those with this status, or all if it is 0.
void callOrderListR(int status);

}  // namespace ZupSendData
