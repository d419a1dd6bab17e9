#pragma once

#include <array>

#include "src/data/tables/Boxes.h"

/// The three shops for mystery boxes, by what is in them.
namespace boxShops {

enum Shop { licences = 0, furniture = 1, costumes = 2 };

inline constexpr std::array names{"라이선스", "가구", "점원복"};
/// What the layout scripts call that which only one of them shows.
inline constexpr std::array elements{"sp_license", "sp_furniture", "sp_costume"};

/// Those that hold something for a player of his level, the latest first.
BoxListDataManager::List boxes(int shop);
/// Those that will, the next first.
BoxListDataManager::List comingBoxes(int shop);

/// A licence that the player has is no prize any more.
bool isOwned(const BoxItemsData& item);
/// What the box holds for him, the best first, and last what he owns.
BoxItemsDataManager::List prizes(int shop, int box);

}  // namespace boxShops
