#pragma once

class Reply;

// Replies about purchases and rewards
namespace ZupCallBackUser {

void callBackBuyGold(const Reply& reply);
/// The reward for following a notice.
void callBackCrossProm(const Reply& reply);
/// Until when the cleaner for friends' shops is paid. The next one is called when the player has bought a cleaner.
void callBackGetAutoTrashInfo(const Reply& reply);
void callBackBuyAutoTrash(const Reply& reply);

}  // namespace ZupCallBackUser
