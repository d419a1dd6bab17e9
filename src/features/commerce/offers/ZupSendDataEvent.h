#pragma once

/// Requests about sales and about cash as a present.
namespace ZupSendDataUser {

/// Asks whether the player still gets the presents for the month's first purchase. `purpose` says whether the reply
/// also opens the pop-up about them.
void callMonthSale(int purpose);
inline constexpr int showMonthSale = 0, onlyUpdateMonthSale = 1;
/// Asks which sale there is today.
void callDailySale();
/// Requests the list of what friends have bought for the player.
void callGiftCashReceive();

}  // namespace ZupSendDataUser
