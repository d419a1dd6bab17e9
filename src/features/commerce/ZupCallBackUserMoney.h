#pragma once

class Reply;

// Replies about purchases and rewards
namespace ZupCallBackUser {

/// Called when the player has bought gold for cash.
void callBackBuyGold(const Reply& reply);
/// Called when the player has got gold or cash for following the link in a notice.
void callBackCrossProm(const Reply& reply);
/// Called when the server has said until when the cleaner for friends' shops is paid.
void callBackGetAutoTrashInfo(const Reply& reply);
/// Called when the player has bought a cleaner for friends' shops.
void callBackBuyAutoTrash(const Reply& reply);

}  // namespace ZupCallBackUser
