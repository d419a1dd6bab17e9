#pragma once

#include "src/data/Price.h"

/// Requests of the cash shops.
namespace ZupSendDataUser {

void callBuyGold();
/// Requests the reward for following a notice.
void callCrossPromotion();
/// Buys a cleaner for friends' shops, for this many minutes.
void callBuyAutoTrash(int number, const Price& price, int minutes);

}  // namespace ZupSendDataUser

namespace ZupSendDataTraining {

/// Buys an extension, with which one more part-time job can be requested at the same time.
void callDataTrainingOrderExpand();

}  // namespace ZupSendDataTraining

namespace ZupSendData {

/// Buys wings. `code` is a WingOffer::code.
void callPurchaseFunctionalItem(int code);

}  // namespace ZupSendData
