#pragma once

#include "src/app/NotBuilt.h"
#include "src/net/Reply.h"

/// Replies about the clerks.
class ZupCallBackClerk {
 public:
  static void processForClerkList(const Reply& /*clerks*/) { notBuilt("ZupCallBackClerk::processForClerkList"); }
};
