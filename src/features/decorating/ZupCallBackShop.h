#pragma once

#include "src/net/Reply.h"

/// Replies about the shop's furniture: what is put up, what is in store, what stands earn.
class ZupCallBackItem {
 public:
  static void callBackMyShopDP(const Reply& reply);
  static void callBackMyShopItem(const Reply& reply);
  static void callBackResetCabinet(const Reply& reply);
};

/// Replies about beauty products and the shelves they come to.
class ZupCallBackBeautyProducts {
 public:
  static void callBackBeautyProductsOrder(const Reply& reply);
  static void callBackBeautyProductsgather(const Reply& reply);
  static void callBackReviveMtrlShelf(const Reply& reply);
  static void callBackSetReviveMtrlShelf(const Reply& reply);
};

/// Replies about mystery boxes and the gold keys that open them.
class ZupCallBackMagicBox {
 public:
  static void callBackGetMagicBox(const Reply& reply);
  static void callBackSetMagicBox(const Reply& reply);
  static void callBackBuyMagicBox(const Reply& reply);
};

/// Replies about the popularity of the shop's decoration.
class ZupCallBackPoppoint {
 public:
  static void callBackRewardPopPoint(const Reply& reply);
};
