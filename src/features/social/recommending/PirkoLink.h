#pragma once

#include <cstdint>

/// Requests the reward for a player who has followed a friend's invitation on the messenger. The request waits until
/// the shop is loaded and on the screen.
class PirkoLink {
 public:
  static PirkoLink* getInstance();

  /// Call this when the player has accepted the invitation of this member.
  void accept(int64_t inviterMemberNo);
  /// Call this when the loading screen has disappeared, so that the player sees the shop.
  void onShopShown();
  /// Requests the reward if the shop is on the screen and there is an inviter. Returns whether it was requested.
  bool acceptCheck();

  /// Call this when the server has said whether the player already has the reward.
  void setAcceptReward(bool isTaken) { isRewardTaken_ = isTaken; }
  bool isRewardTaken() const { return isRewardTaken_; }
  /// Tells the player how much cash an invitation has brought. `friendCount` is the number of friends who have
  /// accepted the player's own invitations, or 0 if the player was invited.
  static void dialogReward(int cash, int friendCount = 0);

 private:
  bool isRewardTaken_ = false;
  int64_t inviterMemberNo_ = 0;
  bool isShopShown_ = false;
};
