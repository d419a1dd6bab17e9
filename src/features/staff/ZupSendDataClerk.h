#pragma once

#include "src/net/ZupSendData.h"

/// Requests about the clerks.
class ZupSendDataClerk : public ZupSendData {
 public:
  static void callClerkList();
  static void callMyClerkGift(int clerk, int gift);
  static void callMyClerkRewardlike(int clerk);
  static void callClerkHire();
};

class ZupSendDataClerkWork : public ZupSendData {
 public:
  static void callZupSendDataClerkwork();
};

/// Requests about the clerks' clothes.
class ZupSendDataClerkDressShop : public ZupSendData {
 public:
  static void callLicenseBeautyClerkDressList();
  /// `clothes` holds what is bought and what each clerk wears from now on. The shop waits until the reply has come.
  static void callDataBeautyClerkDressBuy(const Value::Map& clothes, int gold, int cash, int count);
};
