#pragma once

#include "src/data/Price.h"

/// Requests of the cash shops.
namespace ZupSendDataUser {

/// Buys the gold pack that the player has chosen (PlayerRecord::selectedGoldPack).
void callBuyGold();
/// Requests the reward for following the link in a notice.
void callCrossPromotion();
/// Buys automatic cleaning for this many minutes. During that time, the player can clean a friend's whole shop with
/// one tap. `cleanerNumber` is an AllCleanData::number.
void callBuyAutoTrash(int cleanerNumber, const Price& price, int minutes);

}  // namespace ZupSendDataUser

namespace ZupSendDataTraining {

/// Buys an extension, with which one more part-time job can be requested at the same time.
void callDataTrainingOrderExpand();

}  // namespace ZupSendDataTraining

namespace ZupSendData {

/// Buys wings. `offerNumber` says which of the wingOffers: it is a WingOffer::serverNumber.
void callPurchaseFunctionalItem(int offerNumber);

}  // namespace ZupSendData
