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
  /// Handles the reply to a tap. `kind` is a WorkData::Kind. `amount` is what the work has earned, or nullopt if the
  /// server has refused.
  void handleReply(int workId, int kind, std::optional<int> amount);
  /// Drops all rewards that the server has granted, even if their rings aren't full yet. Called before the game
  /// replaces the player's totals by new ones from the server, which already contain these rewards.
  void dropConfirmed();
  /// Removes all bubbles. Those that were already tapped still count when the reply arrives.
  void DeleteIconAll();
  /// Called when the player signs out. The game won't handle any more replies, but the server still pays for finished
  /// work that was already tapped. So this work now counts for the player's quests.
  void clearPlayerData();

 private:
  CIconCollectingMng() = default;
  void add(CIconCollecting* bubble);

  /// Also contains bubbles that were removed from the map but still wait for a reply.
  std::vector<Ptr<CIconCollecting>> bubbles_;
};
