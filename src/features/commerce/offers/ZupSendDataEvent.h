#pragma once

/// Requests about sales and about cash as a present.
namespace ZupSendDataUser {

/// The reply opens the sale when `origin` is 0.
void callMonthSale(int origin);
void callDailySale();
void callGiftCashReceive();

}  // namespace ZupSendDataUser
