#include "src/features/decorating/FurnitureTabs.h"

#include <algorithm>
#include <iterator>

#include "src/app/Text.h"
#include "src/app/serviceLevel.h"
#include "src/data/ZupGameData.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

using namespace furnitureTabs;

constexpr int decorationKinds[] = {furniture::floorDecoration, furniture::wallDecoration, furniture::partition};
constexpr int serviceKinds[] = {furniture::cut,  furniture::shampoo, furniture::perm,    furniture::makeup,
                                furniture::nail, furniture::massage, furniture::tanning, furniture::footcare,
                                furniture::spa,  furniture::henna};
constexpr int interiorKinds[] = {
    furniture::sofa,  furniture::cabinet,         furniture::salesStand,     furniture::door,     furniture::wall,
    furniture::floor, furniture::floorDecoration, furniture::wallDecoration, furniture::partition};

/// In the order of furnitureTabs::Tab.
constexpr TabRow tabs[] = {{"스페셜", decorationKinds, "btn_tab_special", "sp_spe_icon"},
                           {"미용가구", serviceKinds, "btn_tab_beauty", ""},
                           {"인테리어", interiorKinds, "btn_tab_deco", "sp_de_icon"},
                           {"확장", {}, "", ""},
                           {"하트가구", decorationKinds, "btn_tab_heart", "sp_ht_icon"}};

constexpr LevelLock locks[] = {{furniture::perm, serviceLevel::perm, "permanent"},
                               {furniture::salesStand, firstStandLevel, "cosmetic"},
                               {furniture::makeup, serviceLevel::makeup, "makeup"},
                               {furniture::nail, serviceLevel::nail, "nail"},
                               {furniture::massage, serviceLevel::massage, "massage"},
                               {furniture::tanning, serviceLevel::tanning, "tanning"},
                               {furniture::footcare, serviceLevel::footcare, "lock_p_10"},
                               {furniture::spa, serviceLevel::spa, "lock_p_11"},
                               {furniture::henna, serviceLevel::henna, "lock_p_12"}};

/// Only kinds that have a limit for the number of pieces are listed.
struct KindName {
  int kind;
  const char* name;
};
constexpr KindName kindNames[] = {{furniture::cut, "컷"},
                                  {furniture::perm, "퍼머"},
                                  {furniture::cabinet, "미용재료 진열장"},
                                  {furniture::salesStand, "미용상품 판매대"},
                                  {furniture::sofa, "쇼파"},
                                  {furniture::makeup, "메이크업"},
                                  {furniture::nail, "네일아트"},
                                  {furniture::shampoo, "샴푸"},
                                  {furniture::massage, "마사지"},
                                  {furniture::tanning, "태닝"},
                                  {furniture::footcare, "풋케어"},
                                  {furniture::spa, "스파"},
                                  {furniture::henna, "헤나"}};

}  // namespace

std::span<const TabRow> furnitureTabs::tabRows() { return tabs; }

KindButton furnitureTabs::buttonFor(int kind) {
  for (int tab = special; tab <= hearts; ++tab) {
    const auto& kinds = tabs[tab].kinds;
    const auto found = std::ranges::find(kinds, kind);
    if (found != kinds.end()) return {tab, static_cast<int>(found - kinds.begin())};
  }
  const auto* floorDecorations = std::ranges::find(interiorKinds, furniture::floorDecoration);
  return {interior, static_cast<int>(floorDecorations - std::begin(interiorKinds))};
}

const LevelLock* furnitureTabs::lockOf(int kind) {
  const auto* lock = std::ranges::find(locks, kind, &LevelLock::kind);
  return lock != std::end(locks) && player().getM_level() < lock->level ? lock : nullptr;
}

FurnituresManager::List furnitureTabs::piecesForSale(int tab, int kind, bool onlyNew) {
  const FurnituresManager& catalogue = *FurnituresManager::getInstance();
  if (lockOf(kind)) return {};
  return tab == hearts ? catalogue.getListByKind(kind, Money::hearts, onlyNew)
                       : catalogue.getListByKind(kind, onlyNew, tab == special);
}

std::vector<InvenFurnitureInfo*> furnitureTabs::piecesInStorage(int tab, int kind) {
  if (kind == furniture::floor || kind == furniture::wall) return {};
  return FurnitureInven::getInstance()->getListByKindbySpecial(kind, tab == special);
}

int furnitureTabs::newestAllowedIndex(const FurnituresManager::List& pieces) {
  int newest = 0, last = 0;
  for (int i = 0; i < static_cast<int>(pieces.size()); ++i) {
    if (pieces[i]->sortNumber > player().getM_level()) continue;  // `sortNumber` is the level from which it is sold
    last = i;
    if (pieces[i]->newFlag == 1) newest = i;
  }
  return newest ? newest : last;
}

FurnitureCount FurnitureCount::of(int kind) {
  return {CFurnitureMng::sharedMng()->getFurnitureCount(kind), CFurnitureMng::limitOf(kind)};
}

std::string furnitureTabs::countText(int kind) {
  const auto* name = std::ranges::find(kindNames, kind, &KindName::kind);
  if (name == std::end(kindNames)) return "";
  const FurnitureCount count = FurnitureCount::of(kind);
  return MakeEngineString("%s 가구 배치 현황 : %d / %d", name->name, count.placed, count.allowed);
}
