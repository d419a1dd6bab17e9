#pragma once

#include <string>

#include "engine/Value.h"

/// Requests about the clothes that friends order from one another's shops.
namespace ZupSendData {

void callOrderable(const std::string& fromUser, const std::string& toUser);
void callOrderListO();
void callSaveOrder(const std::string& license, int number, const std::string& message, int type);
void acceptOrder(int orderId);
void callRefuseOder(int orderId);
void callConfirmCompleteOrder(const Value::List& orders);
void callConfirmCompleteReceive(const Value::List& orders);

}  // namespace ZupSendData
