#pragma once

#include "src/data/Price.h"

/// Requests of the cash shops.
namespace ZupSendDataUser {

/// Buys the gold pack that the player has chosen (PlayerRecord::selectedGoldPack).
void callBuyGold();
/// Requests the reward for following the link in a notice.
void callCrossPromotion();
/// Buys a cleaner for friends' shops, who works for this many minutes.
void callBuyAutoTrash(int cleanerNumber, const Price& price, int minutes);

}  // namespace ZupSendDataUser

namespace ZupSendDataTraining {

/// Buys an extension, with which one more part-time job can be requested at the same time.
void callDataTrainingOrderExpand();

}  // namespace ZupSendDataTraining

namespace ZupSendData {

/// Buys wings. `code` is a WingOffer::code.
void callPurchaseFunctionalItem(int code);

}  // namespace ZupSendData
