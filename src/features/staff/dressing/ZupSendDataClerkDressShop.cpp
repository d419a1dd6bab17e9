#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

void ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList() {
  Request("myclothes").addUserId().send(ServerScript::clerk);
}

void ZupSendDataClerkDressShop::callDataBeautyClerkDressBuy(const Value::Map& clothes, int goldPrice, int cashPrice,
                                                            int garmentCount) {
  player().isClothesPurchasePending = true;
  Request("myclerkdp")
      .addUserId()
      .addNumber(goldPrice)
      .addNumber(cashPrice)
      .add(clothes)
      .addNumber(0)  // the server expects one more number, but the game has no use for it
      .addEcho(garmentCount)
      .send(ServerScript::clerk);
}
