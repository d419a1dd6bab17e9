#pragma once

#include <cstdint>

/// The reward for having come by a friend's invitation. It is asked for once play is ready.
class PirkoLink {
 public:
  static PirkoLink* getInstance();

  void accept(int64_t inviter);
  /// The HUD's loading screen is gone.
  void setPlayReady();
  /// Asks for the reward if it is time and there is an inviter; whether it did.
  bool acceptCheck();

  /// The game server has given the reward.
  void setAcceptReward(bool isTaken) { isRewardTaken_ = isTaken; }
  bool isRewardTaken() const { return isRewardTaken_; }
  /// Tells the player how many buttons he got, for an invitation of his own or for those that friends accepted.
  static void dialogReward(int buttons, int friends = 0);

 private:
  bool isRewardTaken_ = false;
  int64_t inviter_ = 0;
  bool isPlayReady_ = false;
};
