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
  /// Collects the work of a clerk who was tapped. Returns false if there is none to collect.
  bool ActiveIconCollecting(int clerkId);
  /// Handles the reply to a tap. `amount` is what the work has earned; it is nullopt if the server has refused.
  void handleReply(int workId, int kind, std::optional<int> amount);
  /// Drops all rewards that the server has confirmed, even if their rings aren't full yet. Called before new totals
  /// are taken over, which already contain these rewards.
  void dropConfirmed();
  /// Removes all bubbles. Those that were already tapped still count when the reply arrives.
  void DeleteIconAll();
  /// Called when the player signs out. Finished work that he has already tapped counts for his quests now, because
  /// the server pays for it, but its reply won't be handled any more.
  void clearPlayerData();

 private:
  CIconCollectingMng() = default;
  void add(CIconCollecting* bubble);

  std::vector<Ptr<CIconCollecting>> bubbles_;  // also removed ones that still wait for a reply
};
