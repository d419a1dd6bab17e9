#include "src/features/licence/beautyProducts/ZupCallBackBeautyProducts.h"

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/workRequests.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsNotice.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/beautyProducts/cabinetOrder.h"
#include "src/net/ZupCallBack.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/resyncShop.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/messages/refusal.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

/// The handler of each reply. A number is the minimum length of its "data".
const ReplyHandlers handlers({{"bmorder", ZupCallBackBeautyProducts::callBackBeautyProductsOrder},
                              {"bmgather", ZupCallBackBeautyProducts::callBackBeautyProductsgather, 4},
                              {"setrevivemtrlshelf", ZupCallBackBeautyProducts::callBackSetReviveMtrlShelf}});

/// Called when the reply to an order was lost and the shop has been loaded again. If the cabinet isn't empty now, the
/// server has accepted the order.
void reportOrderIfAccepted(int cabinetKey) {
  const Furniture* cabinet = CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(cabinetKey);
  if (cabinet && cabinet->state != Furniture::idle) PopupBeautyProductsNotice::reportOrderToQuests();
}

}  // namespace

void ZupCallBackBeautyProducts::callBackBeautyProductsOrder(const Reply& reply) {
  // The player can tap the cabinet again, even if the server has refused the order.
  player().isCabinetRequestPending = false;
  if (reply.ok()) {
    const Reply price = reply["data"].at(2);
    if (price.isNumber()) player().reduceGold(price.asAmount());
    else ZupSendDataItem::callMyShopItem();  // its reply says how much gold is left
    return PopupBeautyProductsNotice::onAccepted();
  }
  PopupBeautyProductsNotice::onRefused();
  GameSceneTouch* touchHandler = cabinetOrder::cabinetTouchHandler();
  if (!touchHandler) return;
  touchHandler->setOrder(ZupUtility::getCurrentTimeSecond(), Furniture::idle, /*orderedAmount=*/0);
  if (reply.isInDoubt()) afterResync([key = touchHandler->getBpKey()] { reportOrderIfAccepted(key); });
  showRefusal(reply, "미용 재료를 주문하지 못했어요.", "골드는 그대로예요. 다시 주문해 주세요.");
}

/// The reply to a request that ends an order. Either the player has paid to get the products at once, or has taken a
/// delivery that had arrived, or has bought the order back or given it up.
void ZupCallBackBeautyProducts::callBackBeautyProductsgather(const Reply& reply) {
  player().isCabinetRequestPending = false;
  if (!reply.ok()) return showRefusal(reply, "미용 재료 진열장은 그대로예요.");
  // After the end of play, nothing is updated here. The next start loads the cabinets and the player's cash again.
  if (!cabinetOrder::cabinetTouchHandler()) return;
  const Reply data = reply["data"];
  const int cabinetKey = data.at(0).asInt(), outcome = data.at(1).asInt();
  const int gatheredAmount = data.at(2).asAmount();
  const int spentCash = data.at(3).asAmount();
  const int orderedAmount = reply.echo().at(0).asAmount();
  player().reduceCash(spentCash);
  const bool isBoughtBack = outcome == cabinetOrder::buyBackOrGiveUp && spentCash > 0;
  Furniture* cabinet = CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(cabinetKey);
  if (cabinet) {
    cabinet->setTimeForDB(ZupUtility::getCurrentTimeSecond());  // the time of the delivery
    cabinet->setOrder(isBoughtBack ? Furniture::deliveryArrived : Furniture::idle, isBoughtBack ? orderedAmount : 0);
  }
  // An order that was bought back is taken at once, while there is room for it. If the cabinets were full later, it
  // would be returned again.
  if (isBoughtBack)
    ZupSendDataBeautyProducts::callDataBeautyProductsgather(cabinetKey, cabinetOrder::takeDelivery, /*cash=*/0,
                                                            orderedAmount);
  // After a payment, the reply may not say how many products the player gets. Then the ordered amount counts.
  if (outcome != cabinetOrder::buyBackOrGiveUp && (gatheredAmount > 0 || spentCash > 0))
    EffectManager::dropReward(Reward::beautyProducts, gatheredAmount ? gatheredAmount : orderedAmount,
                              (cabinet ? cabinet->picturePosition() : Point()) + Point{-5, 22});
}

/// A delivery was returned to the seller, but a friend has saved it for the player. This is the reply to the request
/// that puts it into its cabinet again.
void ZupCallBackBeautyProducts::callBackSetReviveMtrlShelf(const Reply& reply) {
  if (!reply.ok()) return;
  if (Furniture* cabinet = CFurnitureMng::sharedMng()->getFurniture(reply.echo().at(0).asInt())) {
    cabinet->setTimeForDB(ZupUtility::getCurrentTimeSecond());  // the time of the delivery
    cabinet->state = Furniture::deliveryArrived;
  }
  // Requests the part-time jobs that friends ask for. After the start, the game shows one piece of news after the
  // other, and the jobs come after the message about the delivery.
  ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}
