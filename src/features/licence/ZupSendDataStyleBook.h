#pragma once

#include <vector>

#include "src/net/ZupSendData.h"

struct LicenseData;

/// Requests about the work that clerks are given in the style book.
class ZupSendDataStyleBook : public ZupSendData {
 public:
  /// `style` is one of the licence's choices. The clerk is busy until the reply has come.
  static void callDataStyleBookOrder(const LicenseData& license, int clerk, int style);
  static void callDataStyleBookWorkList();
  /// Each of `values` is 0 for what the furniture earned, 3 for the clerk.
  static void callWorkCollect(int work, const std::vector<int>& values);
  static void callWorkDoneInstant(int work, int price);
  static void callWorkDo(int work);
  /// For developers: adds to the beauty products.
  static void call_devaddbmitem(int item);
};
