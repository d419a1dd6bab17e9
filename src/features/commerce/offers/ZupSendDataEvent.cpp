#include "src/features/commerce/offers/ZupSendDataEvent.h"

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/net/Request.h"

void ZupSendDataUser::callMonthSale(int purpose) {
  Request("chkfirstpayment").userId().echo(purpose).send(Procedure::user);
}

void ZupSendDataUser::callDailySale() {
  const DailySaleData* sale = DailySaleDataManager::getInstance()->getItemByIndex(player().getM_level(), /*offer=*/1);
  Request("checkspecialitem").number(sale ? sale->code : 0).send(Procedure::user);
}

void ZupSendDataUser::callGiftCashReceive() {
  Request("checkpresentcash").text(Account::current().userId).send(Procedure::user);
}
