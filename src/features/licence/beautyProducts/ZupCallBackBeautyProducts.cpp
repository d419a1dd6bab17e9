#include "src/features/licence/beautyProducts/ZupCallBackBeautyProducts.h"

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/workRequests.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsNotice.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/beautyProducts/shelfOrder.h"
#include "src/net/ZupCallBack.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/resyncShop.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/messages/refusal.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

const Replies replies({{"bmorder", ZupCallBackBeautyProducts::callBackBeautyProductsOrder},
                       {"bmgather", ZupCallBackBeautyProducts::callBackBeautyProductsgather, 4},
                       {"setrevivemtrlshelf", ZupCallBackBeautyProducts::callBackSetReviveMtrlShelf}});

void countIfOrdered(int shelfKey) {
  const Furniture* shelf = CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(shelfKey);
  if (shelf && shelf->state != Furniture::idle) PopupBeautyProductsNotice::countForQuests();
}

}  // namespace

void ZupCallBackBeautyProducts::callBackBeautyProductsOrder(const Reply& reply) {
  // The player can tap the shelf again, even if the server has refused the order.
  player().isProductOrderPending = false;
  if (reply.ok()) {
    const Reply price = reply["data"].at(2);
    if (price.isNumber()) player().reduceGold(price.asAmount());
    else ZupSendDataItem::callMyShopItem();  // its reply says how much gold is left
    return PopupBeautyProductsNotice::onAccepted();
  }
  PopupBeautyProductsNotice::onRefused();
  GameSceneTouch* shelf = shelfOrder::tappedShelf();
  if (!shelf) return;
  shelf->setOrder(ZupUtility::getCurrentTimeSecond(), Furniture::idle, 0);
  if (reply.isInDoubt()) afterResync([key = shelf->getBpKey()] { countIfOrdered(key); });
  showRefusal(reply, "미용 재료를 주문하지 못했어요.", "골드는 그대로예요. 다시 주문해 주세요.");
}

void ZupCallBackBeautyProducts::callBackBeautyProductsgather(const Reply& reply) {
  player().isProductOrderPending = false;
  if (!reply.ok()) return showRefusal(reply, "미용 재료 진열장은 그대로예요.");
  if (!shelfOrder::tappedShelf()) return;
  const Reply data = reply["data"];
  const int shelfKey = data.at(0).asInt(), outcome = data.at(1).asInt();
  const int materials = data.at(2).asAmount();
  const int spentCash = data.at(3).asAmount();
  const int orderedAmount = reply.echo().at(0).asAmount();
  player().reduceCash(spentCash);
  const bool isBoughtBack = outcome == shelfOrder::buyBackOrGiveUp && spentCash > 0;
  Furniture* shelf = CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(shelfKey);
  if (shelf) {
    shelf->setTimeForDB(ZupUtility::getCurrentTimeSecond());
    shelf->setOrder(isBoughtBack ? Furniture::orderFinished : Furniture::idle, isBoughtBack ? orderedAmount : 0);
  }
  // An order that was bought back is taken at once, while there is room for it. If the shelves were full later, it
  // would be returned again.
  if (isBoughtBack)
    ZupSendDataBeautyProducts::callDataBeautyProductsgather(shelfKey, shelfOrder::takeDelivery, 0, orderedAmount);
  if (outcome != shelfOrder::buyBackOrGiveUp && (materials > 0 || spentCash > 0))
    EffectManager::addEffectAction(Reward::beautyProducts, materials ? materials : orderedAmount,
                                   (shelf ? shelf->picturePosition() : Point()) + Point{-5, 22});
}

void ZupCallBackBeautyProducts::callBackSetReviveMtrlShelf(const Reply& reply) {
  if (!reply.ok()) return;
  if (Furniture* shelf = CFurnitureMng::sharedMng()->getFurniture(reply.echo().at(0).asInt())) {
    shelf->setTimeForDB(ZupUtility::getCurrentTimeSecond());
    shelf->state = Furniture::orderFinished;
  }
  ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}
