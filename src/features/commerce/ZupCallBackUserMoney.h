#pragma once

class Reply;

// Replies about purchases and rewards
namespace ZupCallBackUser {

/// The player has bought gold for cash.
void callBackBuyGold(const Reply& reply);
/// The gold or cash that the player gets for following the link in a notice.
void callBackCrossProm(const Reply& reply);
/// The time until which the cleaner for friends' shops is paid.
void callBackGetAutoTrashInfo(const Reply& reply);
/// The player has bought a cleaner for friends' shops.
void callBackBuyAutoTrash(const Reply& reply);

}  // namespace ZupCallBackUser
