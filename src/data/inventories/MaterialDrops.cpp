#include "engine/Chance.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/tables/Materials.h"

namespace {

template <class List>
auto randomElement(const List& list) {
  return list[chance::next() % list.size()];
}

/// The materials for levelling up the shop's licences, either all of them or only the best. The more licences need a
/// material, the more often it is in the list.
std::vector<int> neededMaterials(bool onlyBest) {
  constexpr int levelsBelowBest = 6;
  const auto licences = LicenseInven::getInstance()->getList();
  int best = 0;
  for (const InvenLicenseInfo* own : licences) best = std::max(best, own->row->Level);
  std::vector<int> numbers;
  for (const InvenLicenseInfo* own : licences)
    if (!onlyBest || own->row->Level >= best - levelsBelowBest)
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

  const LicenseMtrlDropData* band = getItemByLevel(level);
  if (!band || materials.getList().empty()) return nullptr;
  playEffect(foundSound);
  const int roll = chance::next() % 100;
  const auto needed = neededMaterials(roll >= band->random + band->have);
  if (roll < band->random || needed.empty()) return randomElement(materials.getList());
  return materials.getItemByID(randomElement(needed));
}
