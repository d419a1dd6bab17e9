#include "engine/Chance.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/tables/Materials.h"

namespace {

template <class List>
auto randomElement(const List& list) {
  return list[chance::randomNumber() % list.size()];
}

/// The materials of the player's licences, even of those whose level can't be raised any more. A material of several
/// licences is in the list several times. If `onlyBest` is true, the list is only for the player's best licences:
/// those that need the highest player level, or up to `levelsBelowHighest` levels less.
std::vector<int> neededMaterials(bool onlyBest) {
  constexpr int levelsBelowHighest = 6;
  const auto licences = LicenseInven::getInstance()->getList();
  int highestLevel = 0;
  for (const InvenLicenseInfo* own : licences) highestLevel = std::max(highestLevel, own->row->Level);
  std::vector<int> materials;
  for (const InvenLicenseInfo* own : licences)
    if (!onlyBest || own->row->Level >= highestLevel - levelsBelowHighest)
      materials.insert(materials.end(), own->row->mtrl.begin(), own->row->mtrl.end());
  return materials;
}

}  // namespace

const LicenseMtrlData* LicenseMtrlDropManage::getDropItemByLevel_New(int level) const {
  constexpr int foundSound = 29;
  const LicenseMtrlManager& materials = *LicenseMtrlManager::getInstance();
  auto& guaranteed = player().guaranteedMaterials;  // the server has promised that the player finds these next
  if (!guaranteed.empty()) {
    const int number = guaranteed.front();
    guaranteed.erase(guaranteed.begin());
    return materials.getItemByID(number);  // only materials that are found by chance have a sound
  }

  const LicenseMtrlDropData* chances = getItemByLevel(level);
  if (!chances || materials.getList().empty()) return nullptr;
  playEffect(foundSound);
  const int randomPercent = chance::randomNumber() % 100;
  const bool isForBestLicence = randomPercent >= chances->anyMaterialChance + chances->ownedLicenceChance;
  const auto needed = neededMaterials(/*onlyBest=*/isForBestLicence);
  if (randomPercent < chances->anyMaterialChance || needed.empty()) return randomElement(materials.getList());
  return materials.getItemByID(randomElement(needed));
}
