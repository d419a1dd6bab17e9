#pragma once

#include "src/net/ZupSendData.h"

/// Requests about the popularity that furniture and clothes give.
class ZupSendDataPoppoint : public ZupSendData {
 public:
  static void callAddPopDeco();
  static void callAddPopDeco(int points, int step);
  static void callRewardPopDeco();
};
