#pragma once

#include <functional>

#include "src/app/NotBuilt.h"
#include "src/ui/UIBase.h"

struct FurnitureData;
struct LicenseSetData;

/// News about a set of licences: a page of the magazine.
class PopupLicenseSet : public UIBase {
 public:
  enum Kind { opened = 0, completed = 2 };

  // `then` runs once the player has read it and the screen beneath is in front again.
  static void open(Kind /*kind*/, const LicenseSetData& /*set*/, const std::function<void()>& /*then*/) {
    notBuilt("PopupLicenseSet::open");
  }
  /// The set's reward has come.
  static void showReward(const FurnitureData& /*reward*/, const std::function<void()>& /*then*/) {
    notBuilt("PopupLicenseSet::showReward");
  }
};
