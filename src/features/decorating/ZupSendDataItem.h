#pragma once

#include <cstdint>

#include "src/net/ZupSendData.h"

/// Requests about the shop's furniture.
class ZupSendDataItem : public ZupSendData {
 public:
  /// What the purchases since the last save come to. Sales count against them.
  struct Purchases {
    int64_t gold = 0;
    int cash = 0;
    int hearts = 0;
    int experience = 0;
  };
  /// Saves the shop. `placement` holds the pieces that came, went and moved. Does nothing in a friend's shop.
  static void callMyShopDP(const Purchases& purchases, const Value::Map& placement, bool exitDpMode);
  static void callMyShopItem();
  /// Collects what a stand has earned.
  static void callResetCabinet(int key);
};

/// Requests about all collections, for a screen of their own.
class ZupSendDataCollection : public ZupSendData {
 public:
  static void callZupSendDataCollitemMy();
};
