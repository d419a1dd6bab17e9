#include "src/features/commerce/clothesOrders/ZupSendDataOrders.h"

#include "src/data/ZupGameData.h"
#include "src/net/ZupSendData.h"

namespace {

/// The player's id as a number. getM_originalUserID() returns the same id as text.
int ownId() { return player().userId(); }

/// Tells the server that the player has seen finished clothes. `callType` is kept for the handler of the reply. It
/// says for whom the clothes were made.
void sendCompleted(const std::string& type, const std::string& callType, const Value::List& orders) {
  ZupSendData::requestReasons[ZupSendData::confirmFinishedClothes] = callType;
  ZupSendData::sendNamedValues(
      "confirmcomplete", {{"type", type}, {"order_ids", ZupSendData::getJsonString(orders)}, {"user_id", ownId()}});
}

}  // namespace

void ZupSendData::callOrderable(const std::string& fromUser, const std::string& toUser) {
  sendNamedValues("orderablelicenses", {{"ouser_id", fromUser}, {"ruser_id", toUser}});
}

void ZupSendData::callOrderListO() {
  sendNamedValues("orderlist", {{"user_id", ownId()}, {"type", "order"}, {"status", 0}, {"CallType", "order"}});
}

void ZupSendData::callSaveOrder(const std::string& license, int clothesCount, const std::string& message, int type) {
  // Both ids are the player's own. The request doesn't say which friend gets the order.
  Value::Map members{{"ouser_id", player().getM_originalUserID()},
                     {"ruser_id", ownId()},
                     {"license_cd", license},
                     {"order_num", clothesCount},
                     {"order_type", type}};
  if (!message.empty()) members["order_msg"] = message;
  sendNamedValues("saveorder", members);
}

void ZupSendData::acceptOrder(int orderId) {
  sendNamedValues("receiveorder", {{"order_id", orderId}, {"ruser_id", player().getM_originalUserID()}});
}

void ZupSendData::callRefuseOder(int orderId) {
  sendNamedValues("refuseorder", {{"order_id", orderId}, {"ruser_id", ownId()}});
}

void ZupSendData::callConfirmCompleteOrder(const Value::List& orders) {
  sendCompleted("order", "confirmMadeOrder_save_Complete_Order", orders);
}

void ZupSendData::callConfirmCompleteReceive(const Value::List& orders) {
  sendCompleted("receive", "confirmMadeOrder_save_Complete_Receive", orders);
}
