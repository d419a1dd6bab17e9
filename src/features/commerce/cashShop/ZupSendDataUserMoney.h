#pragma once

#include "src/data/Price.h"

/// Requests of the cash shops.
namespace ZupSendDataUser {

/// Buys the gold pack that the player has chosen (PlayerRecord::selectedGoldPack).
void callBuyGold();
/// Requests the reward for following the link in a notice.
void callCrossPromotion();
/// Pays for a cleaner in friends' shops, for this many minutes.
void callBuyAutoTrash(int cleanerNumber, const Price& price, int minutes);

}  // namespace ZupSendDataUser

namespace ZupSendDataTraining {

/// Buys an extension, with which one more part-time job can be requested at the same time.
void callDataTrainingOrderExpand();

}  // namespace ZupSendDataTraining

namespace ZupSendData {

/// Buys wings. `serverNumber` is a WingOffer::serverNumber.
void callPurchaseFunctionalItem(int serverNumber);

}  // namespace ZupSendData
