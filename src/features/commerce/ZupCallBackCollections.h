#pragma once

class Reply;

/// Replies about the things that are collected through friends.
struct ZupCallBackCollections {
  static void callBackGetCollectItem(const Reply& reply);
  static void callBackSetCollectItem(const Reply& reply);
  static void callBackExchangeCollectItem(const Reply& reply);
  static void callBackBuyCashCollectItem(const Reply& reply);
};
