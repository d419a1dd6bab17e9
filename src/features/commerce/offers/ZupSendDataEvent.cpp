#include "src/features/commerce/offers/ZupSendDataEvent.h"

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/net/Request.h"

/// Asks whether the player still gets the presents for the month's first purchase.
void ZupSendDataUser::callMonthSale(int purpose) {
  Request("chkfirstpayment").addUserId().addEcho(purpose).send(Procedure::user);
}

/// Asks which of the sales for the player's level there is today. The request contains the code of the first one, so
/// that the server knows which sales these are, or 0 if there are none.
void ZupSendDataUser::callDailySale() {
  const DailySaleData* sale = DailySaleDataManager::getInstance()->getItemByIndex(player().getM_level(), /*offer=*/1);
  Request("checkspecialitem").addNumber(sale ? sale->code : 0).send(Procedure::user);
}

/// Requests the list of what friends have bought for the player.
void ZupSendDataUser::callGiftCashReceive() {
  Request("checkpresentcash").addText(Account::current().userId).send(Procedure::user);
}
