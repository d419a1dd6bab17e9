#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/net/Request.h"

void ZupSendDataBeautyProducts::callDataBeautyProductsOrder(int cabinetKey, const BeautyMtrlData& products) {
  constexpr int orderCount = 1;
  player().isCabinetRequestPending = true;
  Request("bmorder")
      .addUserId()
      .addNumber(cabinetKey)
      .addNumber(orderCount)
      .addNumber(products.Gold)
      .addNumber(products.GetMtrl)
      .addNumber(products.Time)
      .addNumber(products.num)
      .sendOnce(ServerScript::item);
}

/// Ends an order: takes it out of the cabinet, has it delivered now, buys it back or gives it up (`outcome`).
void ZupSendDataBeautyProducts::callDataBeautyProductsgather(int cabinetKey, int outcome, int cash,
                                                             int orderedAmount) {
  player().isCabinetRequestPending = true;
  // The text at the end identifies the request: no second one is sent for this cabinet before the reply, even if the
  // price has changed.
  Request("bmgather")
      .addUserId()
      .addNumber(cabinetKey)
      .addNumber(outcome)
      .addNumber(cash)
      .addEcho(orderedAmount)
      .sendOnce(ServerScript::item, "order at cabinet " + std::to_string(cabinetKey));
}

/// Puts a delivery that a friend has saved back into its cabinet.
void ZupSendDataBeautyProducts::callDataSetReviveMtrlShelf(int cabinetKey, int furnitureId) {
  Request("setrevivemtrlshelf").addUserId().addNumber(cabinetKey).addEcho(furnitureId).send(ServerScript::pirko);
}
