#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/net/Request.h"

void ZupSendDataBeautyProducts::callDataBeautyProductsOrder(int shelfKey, const BeautyMtrlData& material, int count) {
  player().isProductOrderPending = true;
  Request("bmorder")
      .userId()
      .num(shelfKey)
      .num(count)
      .num(material.Gold)
      .num(material.GetMtrl)
      .num(material.Time)
      .num(material.num)
      .sendOnce(Procedure::item);
}

void ZupSendDataBeautyProducts::callDataBeautyProductsgather(int shelfKey, int outcome, int cash, int orderedAmount) {
  player().isProductOrderPending = true;
  Request("bmgather")
      .userId()
      .num(shelfKey)
      .num(outcome)
      .num(cash)
      .echo(orderedAmount)
      .sendOnce(Procedure::item, "order at shelf " + std::to_string(shelfKey));
}

void ZupSendDataBeautyProducts::callDataSetReviveMtrlShelf(int shelfKey, int furniture) {
  Request("setrevivemtrlshelf").userId().num(shelfKey).echo(furniture).send(Procedure::pirko);
}
