#pragma once

#include <vector>

namespace ZupSendDataCare {

/// Asks who has cared for the player's own shop.
void callHomeCareList();
/// Asks who has cared for the friend's shop that the player visits.
void callFriendCareList();
/// Tells the server that the player cares for a friend's furniture. `cabinetFlag` is 1 for a cabinet, and 0 for other
/// furniture.
void callFriendCare(int cabinetFlag);

/// One care by a friend. The player has tapped the friend's photo, which thanks the friend and earns a reward.
struct CareReward {
  int careId = 0;
  bool givesBeautyProducts = false;  // otherwise the reward is gold
};
/// Thanks the friends for their care, and requests the rewards that the player gets for this.
void callHomeCareReward(const std::vector<CareReward>& rewards);

}  // namespace ZupSendDataCare
