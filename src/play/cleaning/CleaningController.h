#pragma once

#include <cstdint>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/NotBuilt.h"

/// Cleaning the shop, one's own or a friend's.
class CleaningController : public Ref {
 public:
  /// A clean-up: five pieces at once, and a reward for the last.
  void startCleaningMode() { notBuilt("CleaningController::startCleaningMode"); }
  /// Rubbish comes now and then.
  void startCleaningModeAtGamePlaying() { notBuilt("CleaningController::startCleaningModeAtGamePlaying"); }
  /// Which of both a friend's shop needs, as the server tells.
  void MakeAllTrashWithTime(int64_t /*seconds*/) { notBuilt("CleaningController::MakeAllTrashWithTime"); }
  void finishCleaningMode() { notBuilt("CleaningController::finishCleaningMode"); }

  /// Whether the tap was for rubbish, at a point of the window.
  bool touchCleanEndedWithLocation(Point /*window*/) {
    notBuilt("CleaningController::touchCleanEndedWithLocation");
    return false;
  }
  // What is left to do, beside the HUD
  void showAllCleanUI() { notBuilt("CleaningController::showAllCleanUI"); }
  void hideAllCleanUI() { notBuilt("CleaningController::hideAllCleanUI"); }
  void updateFrame(float /*seconds*/) { notBuilt("CleaningController::updateFrame"); }
};
