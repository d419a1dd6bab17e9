#pragma once

class Reply;

// Replies about purchases and rewards
namespace ZupCallBackUser {

/// The purchase of gold for cash.
void callBackBuyGold(const Reply& reply);
/// Gold or cash for following the link in a notice.
void callBackCrossProm(const Reply& reply);
/// Until when the automatic cleaner for friends' shops is paid.
void callBackGetAutoTrashInfo(const Reply& reply);
/// The purchase of this cleaner.
void callBackBuyAutoTrash(const Reply& reply);

}  // namespace ZupCallBackUser
