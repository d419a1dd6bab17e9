#pragma once

#include <optional>
#include <vector>

#include "src/play/balloons/CIconCollecting.h"

/// The bubbles over finished work: gold at a piece of furniture, experience over a clerk.
class CIconCollectingMng {
 public:
  static CIconCollectingMng* sharedMng() {
    static auto& manager = *new CIconCollectingMng;
    return &manager;
  }

  void createIconCollecting(const GCharacter& clerk, int experience) { add(new CIconCollecting(clerk, experience)); }
  void createIconCollecting(const FurnitureFunc& piece, int gold) { add(new CIconCollecting(piece, gold)); }
  /// The clerk himself was tapped. False when nothing waits over him.
  bool ActiveIconCollecting(int clerkId);
  /// The server's answer to a tap: what the work has earned, or nothing when it refuses.
  void answer(int work, int kind, std::optional<int> amount);
  /// Totals are about to come that hold what the server has confirmed: their rings needn't be full for that.
  void dropConfirmed();
  /// What was tapped before still counts when its answer comes.
  void DeleteIconAll();
  /// The player signs out, and nobody will hear the answers. What he has tapped is paid, so his quests hear of it.
  void forgetPlayer();

 private:
  CIconCollectingMng() = default;
  void add(CIconCollecting* bubble);

  std::vector<Ptr<CIconCollecting>> bubbles_;  // also those that have left the map and await their answer
};
