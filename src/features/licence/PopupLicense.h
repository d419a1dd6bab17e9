#pragma once

#include <functional>

#include "src/app/NotBuilt.h"
#include "src/ui/UIBase.h"

struct LicenseData;

/// Good news about a licence, or that there is none.
class PopupLicense : public UIBase {
 public:
  enum Kind { learnt = 0, middleGrade = 1, highGrade = 2, legend = 3, levelledUp = 4, bonus = 5, noBonus = 6 };

  /// `then` runs once the player has read it and the screen beneath is in front again. Without a licence for noBonus.
  static void open(Kind /*kind*/, const LicenseData* /*licence*/, const std::function<void()>& /*then*/) {
    notBuilt("PopupLicense::open");
  }
};
