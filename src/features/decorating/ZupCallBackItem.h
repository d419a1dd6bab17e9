#pragma once

class Reply;

/// Replies about the shop's furniture: the pieces that were placed, and those in storage.
namespace ZupCallBackItem {

/// The reply to a save of the shop.
void callBackMyShopDP(const Reply& reply);
/// The list of all furniture that the player owns.
void callBackMyShopItem(const Reply& reply);

}  // namespace ZupCallBackItem

namespace ZupCallBackPoppoint {

/// The gold that the player gets for the popularity of the shop.
void callBackRewardPopPoint(const Reply& reply);

}  // namespace ZupCallBackPoppoint

namespace ZupCallBackUser {

/// The reply to the request for a larger shop.
void callBackExtendMap(const Reply& reply);

}  // namespace ZupCallBackUser
