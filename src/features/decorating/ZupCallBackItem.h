#pragma once

class Reply;

/// Replies about the shop's furniture: what is put up, what is in store, what stands earn.
struct ZupCallBackItem {
  static void callBackMyShopDP(const Reply& reply);
  static void callBackMyShopItem(const Reply& reply);
  static void callBackResetCabinet(const Reply& reply);
};

/// Replies about the popularity of the shop's decoration.
struct ZupCallBackPoppoint {
  static void callBackRewardPopPoint(const Reply& reply);
};
