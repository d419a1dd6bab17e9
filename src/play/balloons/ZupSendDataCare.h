#pragma once

#include <vector>

#include "src/net/ZupSendData.h"

/// Requests about the care that friends give to one another's furniture.
class ZupSendDataCare : public ZupSendData {
 public:
  /// Who took care of the player's shop.
  static void callHomeCareList();
  /// Who took care of the shop that is visited.
  static void callFriendCareList();
  /// `kind` is 1 for a cabinet, else 0.
  static void callFriendCare(int kind);

  /// A care whose reward was picked up.
  struct Reward {
    int care = 0;
    bool isMaterial = false;  // gold otherwise
  };
  static void callHomeCareReward(const std::vector<Reward>& rewards);
};
