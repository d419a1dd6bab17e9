#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

void ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList() {
  Request("myclothes").userId().send(Procedure::clerk);
}

void ZupSendDataClerkDressShop::callDataBeautyClerkDressBuy(const Value::Map& clothes, int gold, int cash,
                                                            int count) {
  player().isClothesPurchasePending = true;
  Request("myclerkdp").userId().number(gold).number(cash).add(clothes).number(0).echo(count).send(Procedure::clerk);
}
