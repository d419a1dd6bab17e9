#pragma once

class Reply;

/// Replies about mystery boxes and the gold keys that open them.
struct ZupCallBackMagicBox {
  static void callBackGetMagicBox(const Reply& reply);
  static void callBackSetMagicBox(const Reply& reply);
  static void callBackBuyMagicBox(const Reply& reply);
};
