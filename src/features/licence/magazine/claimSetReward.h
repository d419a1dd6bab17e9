#pragma once

struct FurnitureData;
struct LicenseData;
struct LicenseSetData;

/// The reward for completing a set of licences. `furnitureForLegendSet` is for a set that consists of legends.
struct LicenceSetReward {
  enum Kind { legend = 0, furnitureForLegendSet = 1, furniture = 2 };

  explicit LicenceSetReward(const LicenseSetData& set);
  /// False if the tables don't contain the reward.
  explicit operator bool() const { return pieceOfFurniture || licence; }

  Kind kind;
  const FurnitureData* pieceOfFurniture = nullptr;
  const LicenseData* licence = nullptr;
};

/// Requests the reward for a complete set. What happens after the server's reply is in setRewardReplies.cpp.
void claimSetReward(const LicenseSetData& set);
/// Returns the set for which this reward was requested, because the reply only names the reward. `rewardNumber` is
/// the number of the licence or of the furniture.
int findSetOfClaimedReward(int rewardNumber);

// The bonus: a complete set sometimes brings an extra licence besides its reward. The game has to request it
// separately.

/// Whether the bonus for a set still has to be requested. The game requests it when the player has closed the pop-up
/// about the reward. The game may be closed before that, so this is stored on the device.
bool isBonusDue(int licenceSetId);
/// Call this when the bonus is requested. If there is no reply, it is requested again at the next starts of the game.
/// That happens only a few times, because a faulty reply could crash the game each time.
void countBonusAttempt(int licenceSetId);
/// Call this when the server has sent the bonus, or has said that there is none.
void endBonusAttempts(int licenceSetId);
