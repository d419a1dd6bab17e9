#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

/// Requests the list of the player's clothes.
void ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList() {
  Request("myclothes").addUserId().send(Procedure::clerk);
}

/// Buys clothes, or dresses a clerk in clothes that the player already has.
void ZupSendDataClerkDressShop::callDataBeautyClerkDressBuy(const Value::Map& clothes, int gold, int cash,
                                                            int garmentCount) {
  player().isClothesPurchasePending = true;
  Request("myclerkdp")
      .addUserId()
      .addNumber(gold)
      .addNumber(cash)
      .add(clothes)
      .addNumber(0)  // the server expects a number here, which the game has no use for
      .addEcho(garmentCount)
      .send(Procedure::clerk);
}
