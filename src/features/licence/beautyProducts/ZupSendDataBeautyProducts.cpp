#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/net/Request.h"

void ZupSendDataBeautyProducts::callDataBeautyProductsOrder(int cabinetKey, const BeautyMtrlData& material,
                                                            int count) {
  player().isProductOrderPending = true;
  Request("bmorder")
      .userId()
      .number(cabinetKey)
      .number(count)
      .number(material.Gold)
      .number(material.GetMtrl)
      .number(material.Time)
      .number(material.num)
      .sendOnce(Procedure::item);
}

void ZupSendDataBeautyProducts::callDataBeautyProductsgather(int cabinetKey, int outcome, int cash,
                                                             int orderedAmount) {
  player().isProductOrderPending = true;
  Request("bmgather")
      .userId()
      .number(cabinetKey)
      .number(outcome)
      .number(cash)
      .echo(orderedAmount)
      .sendOnce(Procedure::item, "order at shelf " + std::to_string(cabinetKey));
}

void ZupSendDataBeautyProducts::callDataSetReviveMtrlShelf(int cabinetKey, int furnitureId) {
  Request("setrevivemtrlshelf").userId().number(cabinetKey).echo(furnitureId).send(Procedure::pirko);
}
