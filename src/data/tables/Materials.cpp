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
  initList("dropBase.plist", {{"lowlevel", &LicenseMtrlDropData::lowlevel},
                              {"uplevel", &LicenseMtrlDropData::uplevel},
                              {"myChance", &LicenseMtrlDropData::myChance},
                              {"friendChance", &LicenseMtrlDropData::friendChance},
                              {"random", &LicenseMtrlDropData::random},
                              {"have", &LicenseMtrlDropData::have},
                              {"upDown", &LicenseMtrlDropData::upDown}});
}

const LicenseMtrlDropData* LicenseMtrlDropManage::getItemByLevel(int level) const {
  const List matchingRows =
      where([&](const LicenseMtrlDropData& d) { return d.lowlevel <= level && level <= d.uplevel; });
  return matchingRows.empty() ? nullptr : matchingRows.back();
}

/// `place` is 0 in the player's own shop and 1 in a friend's.
bool LicenseMtrlDropManage::getItemDropState(int level, int place) const {
  const LicenseMtrlDropData* chances = getItemByLevel(level);
  if (!chances || place < 0 || place > 1) return false;
  return chance::randomNumber() % 100 < (place == 0 ? chances->myChance : chances->friendChance);
}

BeautyMtrlManager::BeautyMtrlManager() {
  initList("beautyMTRL.plist", {{"num", &BeautyMtrlData::num},
                                {"Name", &BeautyMtrlData::Name},
                                {"Time", &BeautyMtrlData::Time},
                                {"Gold", &BeautyMtrlData::Gold},
                                {"GetMtrl", &BeautyMtrlData::GetMtrl},
                                {"level", &BeautyMtrlData::level},
                                {"cash", &BeautyMtrlData::cash},
                                {"re_cash", &BeautyMtrlData::re_cash}});
}
