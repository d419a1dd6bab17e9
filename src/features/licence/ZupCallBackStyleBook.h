#pragma once

#include "src/net/Reply.h"

/// Replies about the work that clerks are given in the style book.
class ZupCallBackStyleBook {
 public:
  /// The work of the shop that is shown; taken once for each.
  static void processForStyleBookWorkListNew(const Reply& works);

  static void callBackStyleBookOrder(const Reply& reply);
  static void callBackStyleBookWorkList(const Reply& reply);
  static void callBackWorkCollect(const Reply& reply);
  static void callBackWorkDoneInstant(const Reply& reply);
};
