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

/// The materials that the player's licences need for their next levels. A material that several licences need is in
/// the list several times. With `onlyBest`, only the best licences count: those that need the highest level of the
/// player, or at most `levelsBelowHighest` levels less.
std::vector<int> neededMaterials(bool onlyBest) {
  constexpr int levelsBelowHighest = 6;
  const auto licences = LicenseInven::getInstance()->getList();
  int highestLevel = 0;
  for (const InvenLicenseInfo* own : licences) highestLevel = std::max(highestLevel, own->row->Level);
  std::vector<int> numbers;
  for (const InvenLicenseInfo* own : licences)
    if (!onlyBest || own->row->Level >= highestLevel - levelsBelowHighest)
      numbers.insert(numbers.end(), own->row->mtrl.begin(), own->row->mtrl.end());
  return numbers;
}

}  // namespace

const LicenseMtrlData* LicenseMtrlDropManage::getDropItemByLevel_New(int level) const {
  constexpr int foundSound = 29;
  const LicenseMtrlManager& materials = *LicenseMtrlManager::getInstance();
  auto& promised = player().guaranteedMaterials;
  if (!promised.empty()) {
    const int number = promised.front();
    promised.erase(promised.begin());
    return materials.getItemByID(number);
  }

  const LicenseMtrlDropData* chances = getItemByLevel(level);
  if (!chances || materials.getList().empty()) return nullptr;
  playEffect(foundSound);
  const int randomPercent = chance::randomNumber() % 100;
  const auto needed = neededMaterials(randomPercent >= chances->anyMaterialChance + chances->ownedLicenceChance);
  if (randomPercent < chances->anyMaterialChance || needed.empty()) return randomElement(materials.getList());
  return materials.getItemByID(randomElement(needed));
}
