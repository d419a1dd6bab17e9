#pragma once

#include <string>

#include "engine/Value.h"

/// Requests about the clothes that friends order from each other's shops. No friend offers clothes yet, so the game
/// only uses callOrderable() and callOrderListO().
namespace ZupSendData {

/// Asks which clothes `fromUser` can order from `toUser`. Both are user ids.
void callOrderable(const std::string& fromUser, const std::string& toUser);
/// Requests the orders that the player has placed.
void callOrderListO();
/// Places an order for clothes. `license` is the licence with which they are made, and `type` is the server's number
/// for the kind of order.
void callSaveOrder(const std::string& license, int clothesCount, const std::string& message, int type);
void acceptOrder(int orderId);
void callRefuseOder(int orderId);
/// Tells the server that the player has seen finished clothes that were made for the player.
void callConfirmCompleteOrder(const Value::List& orders);
/// Tells the server that the player has seen finished clothes that were made for friends.
void callConfirmCompleteReceive(const Value::List& orders);

}  // namespace ZupSendData
