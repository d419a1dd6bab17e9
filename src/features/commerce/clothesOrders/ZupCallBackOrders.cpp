#include <utility>

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/tables/Levels.h"
#include "src/features/commerce/clothesOrders/CPannelOrderMessage.h"
#include "src/features/commerce/clothesOrders/ZupSendDataOrders.h"
#include "src/net/ZupCallBack.h"
#include "src/net/ZupSendData.h"
#include "src/play/ActivitySave.h"
#include "src/play/callIfOpen.h"
#include "src/ui/PlayStage.h"
#include "src/ui/messages/PopupManager.h"

// Replies about the clothes that friends order from each other's shops
namespace {

/// Reads an order. The server sends it as a list of values, and the row gives each of them a name.
Row readOrder(const Reply& order) {
  constexpr struct {
    size_t element;
    const char* key;
  } columns[] = {{0, "OrderID"},    {1, "OrderState"},     {2, "OrderUser"}, {3, "ReceiveUser"}, {4, "LicenseNum"},
                 {5, "EA"},         {7, "Gold"},           {8, "Exp"},       {9, "Confirm"},     {10, "OrderAP"},
                 {11, "ReceiveAP"}, {14, "MakeStartTime"}, {15, "MakeType"}, {16, "NickName"},   {17, "site_id"}};
  Row row;
  for (const auto& [element, key] : columns)
    if (!order.at(element).isMissing()) row[key] = order.at(element).asText();
  return row;
}

/// Called with the orders that the player has placed, or with those from friends.
void callBackOrderList(const Reply& reply) {
  if (!reply.isReturnOk() || !reply["data"].isList()) return;
  const bool isOwn = reply["CallType"].asText() == "order";
  Rows& orders = isOwn ? player().ownClothesOrders : player().receivedClothesOrders;
  orders.clear();
  for (const Reply order : reply["data"]) {
    Row& row = orders.emplace_back(readOrder(order));
    if (!isOwn && row["NickName"].empty()) row["NickName"] = "NULL";  // stands for a friend without a nickname
  }
  const std::string time = reply["servertime"].asText();
  if (!time.empty()) player().serverTime = time;
}

/// Called when a friend's shop has taken an order, or can't take it.
void callBackSaveOrder(const Reply& reply) {
  namespace Message = CPannelOrderMessage;
  constexpr std::pair<const char*, Message::Reason> refusals[] = {{"ACCEPT_LIMIT", Message::friendOrderLimitReached},
                                                                  {"PERSON_ACCEPT_LIMIT", Message::alreadyRunning},
                                                                  {"ALREADY_USED", Message::clothesAlreadyOrdered},
                                                                  {"ACTION_LIMIT", Message::ownOrderLimitReached}};
  for (const auto& [result, reason] : refusals)
    if (reply["return"].asText() == result) return Message::open(reason);
  if (!reply.isReturnOk()) return;
  ZupUtility::setGamePopupState(inFront::friendShop);
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::orderSent);
}

/// The first finished clothes bring a player at level 1 to level 2. Returns the experience that is missing for that,
/// or 0 on higher levels.
int experienceToSecondLevel() {
  const LevelData* first = LevelDataManager::getInstance()->getItemByLevel(1);
  if (!first || player().getM_level() != 1 || first->expMAX < player().getM_Exp()) return 0;
  return first->expMAX - player().getM_Exp() + 1;
}

/// Called after the player has seen finished clothes.
void callBackConfirmComplete(const Reply& reply) {
  if (!reply.isReturnOk() || isVisitingFriend()) return;
  // If the player has ordered these clothes, the friend who has made them gets the reward. The player gets nothing
  // here, but what the player has earned before is saved now.
  if (ZupSendData::getCallType(ZupSendData::confirmFinishedClothes) == "confirmMadeOrder_save_Complete_Order") {
    ZupSendDataUser::callSaveActivityToServer();
    return ZupSendData::callOrderListO();
  }
  ZupSendDataUser::callSaveActivityArray(/*gold=*/0, experienceToSecondLevel(), /*beautyProducts=*/0, /*hearts=*/0,
                                         /*saveNow=*/true);
  dropRewardInMiddle(reply["data"]["gold"].asInt(), reply["data"]["exp"].asInt());
  constexpr int allOrders = 0;
  ZupSendData::callOrderListR(allOrders);  // the orders from friends
}

/// The handler of each reply. `harmlessIfLost`: nothing has to be done if the reply gets lost.
const ReplyHandlers handlers({
    {"orderlist", callBackOrderList, harmlessIfLost},
    {"saveorder", callBackSaveOrder},
    {"confirmcomplete", callBackConfirmComplete},
});

}  // namespace
