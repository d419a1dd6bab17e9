#pragma once

#include <string>

#include "engine/Value.h"

/// Requests about the clothes that friends order from one another's shops.
namespace ZupSendData {

/// Asks which licences a friend takes orders for.
void callOrderable(const std::string& fromUser, const std::string& toUser);
/// Requests the orders that the player has placed.
void callOrderListO();
void callSaveOrder(const std::string& license, int number, const std::string& message, int type);
void acceptOrder(int orderId);
void callRefuseOder(int orderId);
// Tell the server that the player has seen finished clothes: those that the player has ordered, or those that friends
// have ordered
void callConfirmCompleteOrder(const Value::List& orders);
void callConfirmCompleteReceive(const Value::List& orders);

}  // namespace ZupSendData
