#pragma once

class Reply;

// What was paid for, and sales
namespace ZupCallBackUser {

void callBackBuyGold(const Reply& reply);
void callBackCrossProm(const Reply& reply);
void callBackGetAutoTrashInfo(const Reply& reply);
void callBackBuyAutoTrash(const Reply& reply);

}  // namespace ZupCallBackUser
