#pragma once

#include <vector>

/// Requests about the care that friends give to one another's furniture.
namespace ZupSendDataCare {

/// Asks who has cared for the player's own shop.
void callHomeCareList();
/// Asks who has cared for the friend's shop.
void callFriendCareList();
/// Tells the server that the player cares for a friend's furniture. `isCabinet` is 1 for a cabinet, otherwise 0.
void callFriendCare(int isCabinet);

/// A friend's care whose reward the player has picked up.
struct CareReward {
  int careId = 0;
  bool isBeautyProducts = false;  // beauty products; otherwise gold
};
/// Requests these rewards. With this, the player also thanks his friends.
void callHomeCareReward(const std::vector<CareReward>& rewards);

}  // namespace ZupSendDataCare
