#pragma once

#include "src/data/Price.h"

/// Requests of the shops for cash, gold and useful things.
namespace ZupSendDataUser {

void callBuyGold();
void callCrossPromotion();
void callBuyAutoTrash(int number, const Price& price, int time);

}  // namespace ZupSendDataUser

namespace ZupSendDataTraining {

/// One more part-time job can be asked for at a time.
void callDataTrainingOrderExpand();

}  // namespace ZupSendDataTraining

namespace ZupSendData {

/// Wings, by their code.
void callPurchaseFunctionalItem(int code);

}  // namespace ZupSendData
