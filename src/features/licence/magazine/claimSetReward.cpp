#include "src/features/licence/magazine/claimSetReward.h"

#include "src/data/inventories/LicenseInven.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"

namespace {

int claimed = 0;  // nothing can be touched until its reward has come

}  // namespace

int claimedSet() { return claimed; }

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
  claimed = set.SetNum;
  if (reward.piece) ZupSendDataLicense::callLicenseReward(claimed, reward.piece->ObjectNum, MSG_REWARD_FURNITURE);
  else ZupSendDataLicense::callLicenseReward(claimed, reward.licence->LicenseNum, MSG_REWARD_LICENSE);
}
