#pragma once

#include <vector>

/// Requests about the care that friends give to one another's furniture.
namespace ZupSendDataCare {

/// Who took care of the player's shop.
void callHomeCareList();
/// Who took care of the shop that is visited.
void callFriendCareList();
/// `kind` is 1 for a cabinet, else 0.
void callFriendCare(int kind);

/// A care whose reward was picked up.
struct Reward {
  int care = 0;
  bool isMaterial = false;  // gold otherwise
};
void callHomeCareReward(const std::vector<Reward>& rewards);

}  // namespace ZupSendDataCare
