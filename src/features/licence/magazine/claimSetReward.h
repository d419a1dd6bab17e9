#pragma once

struct FurnitureData;
struct LicenseData;
struct LicenseSetData;

/// The reward for completing a set of five licences: a legend, which is a licence that can't be learnt, or a piece of
/// furniture.
struct SetReward {
  enum Kind { legend = 0, furnitureForLegendSet = 1, furniture = 2 };

  explicit SetReward(const LicenseSetData& set);
  /// False if the tables don't contain the reward.
  explicit operator bool() const { return pieceOfFurniture || licence; }

  Kind kind;
  const FurnitureData* pieceOfFurniture = nullptr;
  const LicenseData* licence = nullptr;
};

/// Requests the reward for a complete set. What happens after the server's reply is in setRewardReplies.cpp.
void claimSetReward(const LicenseSetData& set);
/// Returns the set for which a reward was requested. `rewardNumber` is the number of the licence or of the furniture,
/// because the reply doesn't contain the set.
int findClaimedSet(int rewardNumber);
/// Whether a set's reward was requested, but its bonus hasn't been received yet. This is stored on the device: the
/// bonus is only requested when the player has closed the pop-up about the reward, and the game may be closed before
/// that.
bool isBonusDue(int licenceSetId);
/// Call this when the bonus is requested. If there is no reply, it is requested again at the next starts of the game.
/// That happens only a few times, because a faulty reply could end the game each time.
void countBonusAttempt(int licenceSetId);
/// Call this when the server has sent the bonus, or has said that there is none.
void endBonusAttempts(int licenceSetId);
