#pragma once

#include <span>

/// Requests about the player himself.
namespace ZupSendDataUser {

/// Signs the player in, and requests his shop.
void callGameInit();
/// Requests the shop whose owner is player().shownOwnerMemberNo: a friend's or the player's own.
void callFriendInit();
/// Creates the account of a new player. `wornItems` contains the clothes of the shop master, who stands for the
/// player: the item in each slot of his picture (CzupCharacter::Slot).
void callNewCharacMake(int gender, std::span<const int> wornItems);
void callGetServerTime();

/// Asks which friends have thanked the player for a gift of cash.
void callGiftCashThank();
/// The player can buy a service that cleans friends' shops (AllCleanDataManager). Asks when it ends.
void callGetAutoTrashInfo();

}  // namespace ZupSendDataUser

namespace ZupSendData {

/// Sends the number of action points, and how long ago they last grew.
void saveAP();
/// Tells the server that the player has reached his current level.
void callConfirmLevelUp();
/// Requests the orders for clothes that friends have sent to the player. The status 0 stands for all orders; the game
/// uses no other value.
void callOrderListR(int status);

}  // namespace ZupSendData
