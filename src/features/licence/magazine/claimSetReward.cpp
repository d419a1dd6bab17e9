#include "src/features/licence/magazine/claimSetReward.h"

#include <map>
#include <string>

#include "engine/Settings.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"

namespace {

std::map<int, int> claimed;  // sets by what they bring

std::string noteName() { return player().ownKey("SET_BONUS"); }

void note(int set) {
  settings::setInt(noteName(), set);
  settings::flush();
}

}  // namespace

int claimedSet(int reward) { return claimed[reward]; }
int setWithoutBonus() { return settings::getInt(noteName()); }
void bonusIsSettled() { note(0); }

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
  note(set.SetNum);
  ZupSendDataLicense::callLicenseReward(set.SetNum, number, reward.piece ? MSG_REWARD_FURNITURE : MSG_REWARD_LICENSE);
}
