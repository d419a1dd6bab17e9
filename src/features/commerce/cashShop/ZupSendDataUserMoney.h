#pragma once

#include "src/data/Price.h"

/// Requests of the cash shops.
namespace ZupSendDataUser {

void callBuyGold();
void callCrossPromotion();
void callBuyAutoTrash(int number, const Price& price, int time);

}  // namespace ZupSendDataUser

namespace ZupSendDataTraining {

/// Buys an extension, with which one more part-time job can be requested at the same time.
void callDataTrainingOrderExpand();

}  // namespace ZupSendDataTraining

namespace ZupSendData {

/// Buys wings. `code` is a WingOffer::code.
void callPurchaseFunctionalItem(int code);

}  // namespace ZupSendData
