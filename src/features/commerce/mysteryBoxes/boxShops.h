#pragma once

#include <array>

#include "src/data/tables/Boxes.h"

/// The three shops for mystery boxes. Each sells one kind of box.
namespace boxShops {

enum Shop { licences = 0, furniture = 1, costumes = 2 };

inline constexpr std::array shopNames{"라이선스", "가구", "점원복"};
/// The layout scripts have elements that only one shop shows. These are their ids, one for each shop.
inline constexpr std::array elementIds{"sp_license", "sp_furniture", "sp_costume"};

/// The boxes that contain something for the player's level, the newest first.
BoxListDataManager::List unlockedBoxes(int shop);
/// The boxes that need a higher level, the lowest level first.
BoxListDataManager::List lockedBoxes(int shop);

/// Whether the item is a licence that the player already has. It can't be a prize any more.
bool isOwnedLicence(const BoxItemsData& item);
/// The list of contents that the player sees, for the player's level and with the best first. Licences that the
/// player already has come last.
BoxItemsDataManager::List prizes(int shop, int boxId);

}  // namespace boxShops
