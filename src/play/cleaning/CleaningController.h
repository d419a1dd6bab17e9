#pragma once

#include <cstdint>

#include "engine/Ref.h"
#include "src/app/NotBuilt.h"

/// Cleaning the shop, one's own or a friend's.
class CleaningController : public Ref {
 public:
  void MakeAllTrashWithTime(int64_t /*seconds*/) { notBuilt("CleaningController::MakeAllTrashWithTime"); }
  void showAllCleanUI() { notBuilt("CleaningController::showAllCleanUI"); }
  void updateFrame(float /*seconds*/) { notBuilt("CleaningController::updateFrame"); }
};
