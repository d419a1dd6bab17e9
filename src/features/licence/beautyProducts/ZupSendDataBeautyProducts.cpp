#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/net/Request.h"

void ZupSendDataBeautyProducts::callDataBeautyProductsOrder(int shelf, const BeautyMtrlData& material, int count) {
  player().isBeautyOrderInFlight = true;
  Request("bmorder")
      .id()
      .num(shelf)
      .num(count)
      .num(material.Gold)
      .num(material.GetMtrl)
      .num(material.Time)
      .num(material.num)
      .sendOnce(Procedure::item);
}

void ZupSendDataBeautyProducts::callDataBeautyProductsgather(int shelf, int kind, int cash, int material) {
  player().isBeautyOrderInFlight = true;
  Request("bmgather")
      .id()
      .num(shelf)
      .num(kind)
      .num(cash)
      .echo(material)
      .sendOnce(Procedure::item, "order at shelf " + std::to_string(shelf));
}

void ZupSendDataBeautyProducts::callDataSetReviveMtrlShelf(int value, int furniture) {
  Request("setrevivemtrlshelf").id().num(value).echo(furniture).send(Procedure::pirko);
}
