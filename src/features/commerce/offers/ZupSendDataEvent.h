#pragma once

/// Requests about sales and about cash as a present.
namespace ZupSendDataUser {

/// Asks whether the player can use the sale of the month. With `showMonthSale`, the reply also opens its pop-up.
void callMonthSale(int purpose);
inline constexpr int showMonthSale = 0, onlyUpdateMonthSale = 1;
void callDailySale();
void callGiftCashReceive();

}  // namespace ZupSendDataUser
