#pragma once

class Reply;

// Replies about purchases and rewards
namespace ZupCallBackUser {

/// Called when the server has accepted or refused the purchase of gold for cash.
void callBackBuyGold(const Reply& reply);
/// Called when the player has got gold or cash for following the link in a notice.
void callBackCrossProm(const Reply& reply);
/// Called when the server has said until when the automatic cleaner for friends' shops is paid.
void callBackGetAutoTrashInfo(const Reply& reply);
/// Called when the server has accepted or refused the purchase of this cleaner.
void callBackBuyAutoTrash(const Reply& reply);

}  // namespace ZupCallBackUser
