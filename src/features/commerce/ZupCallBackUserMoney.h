#pragma once

class Reply;

// What was paid for, and sales
namespace ZupCallBackUser {

void callBackBuyGold(const Reply& reply);
void callBackCrossProm(const Reply& reply);
/// The platform's store has sold cash.
void callBackBuyCash(const Reply& reply);
void callBackGetAutoTrashInfo(const Reply& reply);
void callBackBuyAutoTrash(const Reply& reply);

}  // namespace ZupCallBackUser
