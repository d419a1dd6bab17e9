#pragma once

class Reply;

// Replies about purchases, and about the reward for following a notice
namespace ZupCallBackUser {

void callBackBuyGold(const Reply& reply);
void callBackCrossProm(const Reply& reply);
void callBackGetAutoTrashInfo(const Reply& reply);
void callBackBuyAutoTrash(const Reply& reply);

}  // namespace ZupCallBackUser
