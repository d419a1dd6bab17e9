#pragma once

class Reply;

/// Replies about the shop's furniture: the pieces that were placed, and those in store.
namespace ZupCallBackItem {

void callBackMyShopDP(const Reply& reply);
void callBackMyShopItem(const Reply& reply);

}  // namespace ZupCallBackItem

/// Replies about the popularity of the shop's decoration.
namespace ZupCallBackPoppoint {

void callBackRewardPopPoint(const Reply& reply);

}  // namespace ZupCallBackPoppoint

namespace ZupCallBackUser {

/// The reply to the request for a larger shop.
void callBackExtendMap(const Reply& reply);

}  // namespace ZupCallBackUser
