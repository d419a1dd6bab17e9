#include "src/data/tables/Licences.h"

#include "src/app/serviceLevel.h"
#include "src/data/ZupGameData.h"

namespace {

int playerLevel() { return player().getM_level(); }

}  // namespace

LicenseManager::LicenseManager() {
  initList("license.plist", {{"LicenseNum", &LicenseData::LicenseNum},
                             {"Kind", &LicenseData::Kind},
                             {"ImageName", &LicenseData::ImageName},
                             {"LicenseCostType", &LicenseData::LicenseCostType},
                             {"LicenseCostGold", &LicenseData::LicenseCostGold},
                             {"LicenseCostCash", &LicenseData::LicenseCostCash},
                             {"Name", &LicenseData::Name},
                             {"Level", &LicenseData::Level},
                             {"_Sex", &LicenseData::customerGender},
                             {"fExp", &LicenseData::fExp},
                             {"mtrl", &LicenseData::mtrl},
                             {"NewLicense", &LicenseData::nextGradeLicence},
                             {"OriLicense", &LicenseData::OriLicense},
                             {"IcMaxLicenseNum", &LicenseData::IcMaxLicenseNum},
                             {"IcType", &LicenseData::IcType},
                             {"Price", &LicenseData::Price},
                             {"EXP", &LicenseData::EXP},
                             {"SetNum", &LicenseData::SetNum},
                             {"Service", &LicenseData::Service},
                             {"Service1", &LicenseData::Service1},
                             {"Service2", &LicenseData::Service2},
                             {"hair_num", &LicenseData::hair_num},
                             {"amount", &LicenseData::amount},
                             {"supply", &LicenseData::supply},
                             {"Group", &LicenseData::Group},
                             {"max_level", &LicenseData::max_level},
                             {"view", &LicenseData::view},
                             {"sale", &LicenseData::sale},
                             {"SupplyArray", &LicenseData::SupplyArray},
                             {"ServiceArray", &LicenseData::ServiceArray},
                             {"New", &LicenseData::New},
                             {"_SUBTYPE", &LicenseData::hatSubtype}});
  for (LicenseData& licence : records_) {
    const bool isSortedByPlayerLevel = licence.New == 1 || licence.Group > 0;
    licence.sortLevel = isSortedByPlayerLevel ? playerLevel() : licence.Level;
    licence.IcMaxLicenseNum = std::clamp(licence.IcMaxLicenseNum, 1, LicenseData::maxLicenceLevel);
    // Both lists describe the same choices, so they must have the same length.
    licence.ServiceArray.resize(std::min(licence.ServiceArray.size(), LicenseData::maxWorkChoices));
    licence.SupplyArray.resize(licence.ServiceArray.size());
  }
}

const LicenseData* LicenseManager::getItemByID(int number, bool byGroup) const {
  if (!byGroup) return first(&LicenseData::LicenseNum, number);
  return first(
      [&](const LicenseData& licence) { return licence.Group == number && licence.max_level >= playerLevel(); });
}

LicenseManager::List LicenseManager::getListByLevel(int level) const {
  return where([&](const LicenseData& licence) { return licence.Group <= 0 && licence.Level == level; });
}

bool LicenseManager::isKindOpen(int kind) {
  using namespace serviceLevel;
  // The player's level from which each kind of service is open. The first one is for haircuts.
  constexpr std::array openLevels = {0, perm, dye, nail, makeup, massage, tanning, footcare, spa, henna};
  return kind < 0 || kind >= std::ssize(openLevels) || playerLevel() >= openLevels[kind];
}

int ClicenseData::getSubtypeByLicense(int number) {
  const LicenseData* licence = LicenseManager::getInstance()->getItemByID(number);
  return licence ? licence->hatSubtype : 0;
}

LicenseSetManager::LicenseSetManager() {
  initList("license_set.plist", {{"SetNum", &LicenseSetData::SetNum},
                                 {"SetName", &LicenseSetData::SetName},
                                 {"Setimg", &LicenseSetData::Setimg},
                                 {"Traning", &LicenseSetData::Traning},
                                 {"Rwdlicense", &LicenseSetData::Rwdlicense},
                                 {"RewardFurniture", &LicenseSetData::RewardFurniture},
                                 {"License", &LicenseSetData::License},
                                 {"level", &LicenseSetData::level},
                                 {"Special", &LicenseSetData::Special, TrueIf::isOne},
                                 {"Legendary", &LicenseSetData::Legendary, TrueIf::isOne}});
}
