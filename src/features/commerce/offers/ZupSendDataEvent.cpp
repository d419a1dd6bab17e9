#include "src/features/commerce/offers/ZupSendDataEvent.h"

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/net/Request.h"

void ZupSendDataUser::callMonthSale(int purpose) {
  Request("chkfirstpayment").addUserId().addEcho(purpose).send(ServerScript::user);
}

/// Asks which sale there is today. Each level has several sales, and the request names them by the code of the first
/// one. The code is 0 if the player's level has no sales.
void ZupSendDataUser::callDailySale() {
  const DailySaleData* sale = DailySaleDataManager::getInstance()->getItemByIndex(player().getM_level(), /*offer=*/1);
  Request("checkspecialitem").addNumber(sale ? sale->code : 0).send(ServerScript::user);
}

void ZupSendDataUser::callGiftCashReceive() {
  Request("checkpresentcash").addText(Account::current().userId).send(ServerScript::user);
}
