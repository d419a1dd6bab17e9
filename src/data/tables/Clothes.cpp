#include "src/data/tables/Clothes.h"

#include "src/data/PlayState.h"
#include "src/data/tables/Licences.h"

CharacItemsManager::CharacItemsManager() {
  initList("CharacItems.plist", {{"ItemName", &CharacItemsData::name},
                                 {"Kind", &CharacItemsData::Kind},
                                 {"Level", &CharacItemsData::requiredLevel},
                                 {"price", &CharacItemsData::goldPrice},
                                 {"cash", &CharacItemsData::cashPrice},
                                 {"SEX", &CharacItemsData::gender},
                                 {"SubType", &CharacItemsData::subType},
                                 {"Type", &CharacItemsData::Type},
                                 {"Popularity_Point", &CharacItemsData::popularity},
                                 {"Block", &CharacItemsData::saleFlag},  // 1 means sold, not blocked
                                 {"isDefault", &CharacItemsData::newPlayerFlag},
                                 {"SortNum", &CharacItemsData::sortNumber}});
  for (const CharacItemsData* item : getList()) index_.add(*item, item);
}

const CharacItemsData* CharacItemsManager::getItemByKindAndType(int kind, int type) const {
  return index_.find(kind, type);
}

const CharacItemsData* CharacItemsManager::getItemByID(int serverKind, int type) const {
  return index_.findByServerKind(serverKind, type);
}

int CharacItemsManager::getPopularTotalPoint(int kind, int type) const {
  const List rows = where([&](const CharacItemsData& item) { return item.Kind == kind && item.Type == type; });
  return rows.empty() ? 0 : rows.back()->popularity;  // if there are several rows, the last one counts here
}

CharacItemsManager::List CharacItemsManager::getListByKind(int kind, int gender) const {
  if (kind == -1) return getList();
  const bool isNewPlayerChoosing = PlayState::current().isPlaySceneRunning && PlayState::current().isNewUser;
  List items = where([&](const CharacItemsData& item) {
    const bool isOffered = isNewPlayerChoosing ? item.newPlayerFlag == "1" : item.saleFlag == 1;
    return item.Kind == kind && item.gender == gender && isOffered;
  });
  if (!isNewPlayerChoosing) std::ranges::stable_sort(items, {}, &CharacItemsData::sortNumber);
  return items;
}

int convertNum(int kind, int licence) {
  constexpr int pinnedHat = 3, pinnedHatSlot = 12;
  const bool isPinnedHat =
      kind == CharacItemsData::hat && licence != -1 && ClicenseData::getSubtypeByLicense(licence) == pinnedHat;
  return isPinnedHat ? pinnedHatSlot : ZupUtility::convertNumWithInput(kind);
}
