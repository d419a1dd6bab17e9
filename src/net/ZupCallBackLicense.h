#pragma once

#include "src/app/NotBuilt.h"
#include "src/net/Reply.h"

/// Replies about licences.
class ZupCallBackLicense {
 public:
  static void processForLicenseList(const Reply& /*licences*/) {
    notBuilt("ZupCallBackLicense::processForLicenseList");
  }
};
