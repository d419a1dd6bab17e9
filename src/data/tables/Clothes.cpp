#include "src/data/tables/Clothes.h"

#include <array>

#include "src/data/PlayState.h"
#include "src/data/tables/Licences.h"

CharacItemsManager::CharacItemsManager() {
  initList("CharacItems.plist", {{"ItemName", &CharacItemsData::ItemName},
                                 {"Kind", &CharacItemsData::Kind},
                                 {"Level", &CharacItemsData::Level},
                                 {"price", &CharacItemsData::price},
                                 {"cash", &CharacItemsData::cash},
                                 {"SEX", &CharacItemsData::SEX},
                                 {"SubType", &CharacItemsData::SubType},
                                 {"Type", &CharacItemsData::Type},
                                 {"Popularity_Point", &CharacItemsData::Popularity_Point},
                                 {"Block", &CharacItemsData::Block},
                                 {"isDefault", &CharacItemsData::isDefault},
                                 {"SortNum", &CharacItemsData::SortNum}});
  for (const CharacItemsData* item : getList()) index_.add(*item, item);
}

const CharacItemsData* CharacItemsManager::getItemByKindAndType(int kind, int type) const {
  return index_.find(kind, type);
}

const CharacItemsData* CharacItemsManager::getItemByID(int serverKind, int type) const {
  return index_.findByServerKind(serverKind, type);
}

int CharacItemsManager::getPopularTotalPoint(int kind, int type) const {
  const List items = where([&](const CharacItemsData& item) { return item.Kind == kind && item.Type == type; });
  return items.empty() ? 0 : items.back()->Popularity_Point;
}

CharacItemsManager::List CharacItemsManager::getListByKind(int kind, int gender) const {
  if (kind == -1) return getList();
  const bool isNewPlayerChoosing = PlayState::current().isPlaying && PlayState::current().isNewUser;
  List items = where([&](const CharacItemsData& item) {
    const bool isOffered = isNewPlayerChoosing ? item.isDefault == "1" : item.Block == 1;
    return item.Kind == kind && item.SEX == gender && isOffered;
  });
  if (!isNewPlayerChoosing) std::ranges::stable_sort(items, {}, &CharacItemsData::SortNum);
  return items;
}

/// Returns the slot of a doll for clothes of this kind.
int convertNum(int kind, int licence) {
  constexpr int hat = 5, pinnedHat = 3, pinnedHatSlot = 12;
  constexpr std::array slotOfKind{0, 9, 10, 9, 6, 2, 1};
  if (kind == hat && licence != -1 && ClicenseData::getSubtypeByLicense(licence) == pinnedHat) return pinnedHatSlot;
  return kind >= 0 && kind < std::ssize(slotOfKind) ? slotOfKind[static_cast<size_t>(kind)] : 0;
}
