#include "src/features/licence/magazine/claimSetReward.h"

#include <map>
#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"

namespace {

std::map<int, int> claimed;  // the sets whose rewards were requested, by the number of the reward

std::string noteName(int set) { return player().ownKey("SET_BONUS_" + std::to_string(set)); }

/// Stores how many more times the bonus may be requested.
void noteBonus(int set, int times) {
  if (times > 0) settings::setInt(noteName(set), times);
  else settings::remove(noteName(set));
  settings::flush();
}

}  // namespace

int claimedSet(int reward) { return claimed[reward]; }
bool isBonusDue(int set) { return settings::getInt(noteName(set)) > 0; }

void noteBonusRequested(int set) { noteBonus(set, settings::getInt(noteName(set)) - 1); }
void noteBonusSettled(int set) { noteBonus(set, 0); }

SetReward::SetReward(const LicenseSetData& set) {
  const auto licences = LicenseInven::getInstance()->licencesOf(set);
  const bool isOfLegends = !licences.empty() && licences.front()->isLegend();
  if (set.RewardFurniture > 0) {
    kind = isOfLegends && set.Rwdlicense <= 0 ? furnitureOfLegends : furniture;
    piece = FurnituresManager::getInstance()->getItemByID(set.RewardFurniture);
  } else {
    kind = legend;
    const LicenseManager& all = *LicenseManager::getInstance();
    if (set.Special) licence = all.getItemByID(set.Rwdlicense, true);
    if (!licence) licence = all.getItemByID(set.Rwdlicense);
  }
}

void claimSetReward(const LicenseSetData& set) {
  const SetReward reward(set);
  if (!reward) return;
  const int number = reward.piece ? reward.piece->ObjectNum : reward.licence->LicenseNum;
  claimed[number] = set.SetNum;
  constexpr int mostTimes = 3;
  noteBonus(set.SetNum, mostTimes);
  ZupSendDataLicense::callLicenseReward(set.SetNum, number, reward.piece ? MSG_REWARD_FURNITURE : MSG_REWARD_LICENSE);
}
