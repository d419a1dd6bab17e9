#include "src/data/tables/Materials.h"

#include "engine/Chance.h"

LicenseMtrlManager::LicenseMtrlManager() {
  initList("licenseMTRL.plist", {{"mtrlName", &LicenseMtrlData::mtrlName},
                                 {"mtrlNum", &LicenseMtrlData::mtrlNum},
                                 {"mtrlCostType", &LicenseMtrlData::mtrlCostType},
                                 {"mtrlGold", &LicenseMtrlData::mtrlGold},
                                 {"mtrlCash", &LicenseMtrlData::mtrlCash},
                                 {"mtrlImage", &LicenseMtrlData::mtrlImage},
                                 {"종류", &LicenseMtrlData::kind}});
}

LicenseMtrlManager::List LicenseMtrlManager::getListByKind(int kind) const {
  return where([&](const LicenseMtrlData& material) { return kind == -1 || material.kind == kind; });
}

void LicenseMtrlManager::setItemSaleByIndex(int index) {
  constexpr int salePrice = 3;
  if (index < 0 || index >= std::ssize(list_)) return;
  LicenseMtrlData& onSale = records_.emplace_back(*list_[index]);
  onSale.mtrlCash = salePrice;
  onSale.isOnSale = true;
  list_[index] = &onSale;
}

LicenseMtrlDropManage::LicenseMtrlDropManage() {
  initList("dropBase.plist", {{"lowlevel", &LicenseMtrlDropData::minLevel},
                              {"uplevel", &LicenseMtrlDropData::maxLevel},
                              {"myChance", &LicenseMtrlDropData::chanceAtHome},
                              {"friendChance", &LicenseMtrlDropData::chanceAtFriends},
                              {"random", &LicenseMtrlDropData::anyMaterialChance},
                              {"have", &LicenseMtrlDropData::ownedLicenceChance},
                              {"upDown", &LicenseMtrlDropData::unused}});
}

const LicenseMtrlDropData* LicenseMtrlDropManage::getItemByLevel(int level) const {
  const List matchingRows =
      where([&](const LicenseMtrlDropData& row) { return row.minLevel <= level && level <= row.maxLevel; });
  return matchingRows.empty() ? nullptr : matchingRows.back();
}

bool LicenseMtrlDropManage::getItemDropState(int level, int place) const {
  constexpr int ownShop = 0, friendsShop = 1;
  const LicenseMtrlDropData* chances = getItemByLevel(level);
  if (!chances || place < ownShop || place > friendsShop) return false;
  return chance::randomNumber() % 100 < (place == ownShop ? chances->chanceAtHome : chances->chanceAtFriends);
}

BeautyMtrlManager::BeautyMtrlManager() {
  initList("beautyMTRL.plist", {{"num", &BeautyMtrlData::num},
                                {"Name", &BeautyMtrlData::Name},
                                {"Time", &BeautyMtrlData::Time},
                                {"Gold", &BeautyMtrlData::Gold},
                                {"GetMtrl", &BeautyMtrlData::GetMtrl},
                                {"level", &BeautyMtrlData::level},
                                {"cash", &BeautyMtrlData::cashToDeliverNow},
                                {"re_cash", &BeautyMtrlData::cashToRestore}});
}
