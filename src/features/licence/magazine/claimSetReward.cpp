#include "src/features/licence/magazine/claimSetReward.h"

#include <map>
#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"

namespace {

std::map<int, int> setsByClaimedReward;  // from the number of a requested reward to its set

std::string bonusAttemptsKey(int licenceSetId) {
  return player().settingKey("SET_BONUS_" + std::to_string(licenceSetId));
}

/// Stores how many more times the bonus for a set may be requested.
void storeBonusAttempts(int licenceSetId, int attemptsLeft) {
  if (attemptsLeft > 0) settings::setInt(bonusAttemptsKey(licenceSetId), attemptsLeft);
  else settings::remove(bonusAttemptsKey(licenceSetId));
  settings::flush();
}

}  // namespace

int findSetOfClaimedReward(int rewardNumber) { return setsByClaimedReward[rewardNumber]; }
bool isBonusDue(int licenceSetId) { return settings::getInt(bonusAttemptsKey(licenceSetId)) > 0; }

void countBonusAttempt(int licenceSetId) {
  storeBonusAttempts(licenceSetId, settings::getInt(bonusAttemptsKey(licenceSetId)) - 1);
}
void endBonusAttempts(int licenceSetId) { storeBonusAttempts(licenceSetId, 0); }

LicenceSetReward::LicenceSetReward(const LicenseSetData& set) {
  const auto licences = LicenseInven::getInstance()->licencesOf(set);
  const bool isLegendSet = !licences.empty() && licences.front()->isLegend();
  if (set.RewardFurniture > 0) {
    // `furnitureForLegendSet` is only for sets whose row in the table names no licence besides the furniture.
    kind = isLegendSet && set.Rwdlicense <= 0 ? furnitureForLegendSet : furniture;
    pieceOfFurniture = FurnituresManager::getInstance()->getItemByID(set.RewardFurniture);
  } else {
    kind = legend;
    const LicenseManager& table = *LicenseManager::getInstance();
    // For special sets, `Rwdlicense` can be the number of a group of licences. The player then gets the licence of
    // that group that suits the player's level.
    if (set.Special) licence = table.getItemByID(set.Rwdlicense, /*byGroup=*/true);
    if (!licence) licence = table.getItemByID(set.Rwdlicense);
  }
}

void claimSetReward(const LicenseSetData& set) {
  const LicenceSetReward reward(set);
  if (!reward) return;
  const int rewardNumber = reward.pieceOfFurniture ? reward.pieceOfFurniture->ObjectNum : reward.licence->LicenseNum;
  setsByClaimedReward[rewardNumber] = set.SetNum;
  constexpr int maxAttempts = 3;
  storeBonusAttempts(set.SetNum, maxAttempts);
  ZupSendDataLicense::callLicenseReward(set.SetNum, rewardNumber,
                                        reward.pieceOfFurniture ? MSG_REWARD_FURNITURE : MSG_REWARD_LICENSE);
}
