#include "src/features/commerce/offers/ZupSendDataEvent.h"

#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/net/Request.h"

void ZupSendDataUser::callMonthSale(int origin) {
  Request("chkfirstpayment").userId().echo(origin).send(Procedure::user);
}

void ZupSendDataUser::callDailySale() {
  const DailySaleData* sale = DailySaleDataManager::getInstance()->getItemByIndex(player().getM_level(), 1);
  Request("checkspecialitem").num(sale ? sale->code : 0).send(Procedure::user);
}

void ZupSendDataUser::callGiftCashReceive() {
  Request("checkpresentcash").text(Account::current().userId).send(Procedure::user);
}
