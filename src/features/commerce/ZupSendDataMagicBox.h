#pragma once

#include "src/net/ZupSendData.h"

/// Requests about mystery boxes and the gold keys that open them.
class ZupSendDataMagicBox : public ZupSendData {
 public:
  static void callGetMagicBox();
  static void callSetMagicBox();
  /// `payKind` is 1 for keys, 2 or 3 for cash, 4 for gold.
  static void callBuyMagicBox(int box, int payKind, int price);
};
