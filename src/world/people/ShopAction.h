#pragma once

#include "src/world/people/HairAction.h"

/// The mind of the shop master, who brings coffee, magazines and cookies to waiting customers. If the player gives
/// the master other work, too, the master serves customers like any other clerk.
class ShopAction : public HairAction {
 public:
  /// The first five steps bring an item to a customer.
  enum Step {
    answerNextCall = 20,  // goes to the next customer who has asked for an item
    prepareItem = 21,
    pickUpItem = 22,
    bringItem = 23,
    handOver = 24,

    goToTappedTile = 25  // walks to the tile that the player has tapped
  };

  void ProcessAI(GCharacter& clerk) override;

 protected:
  void onWalkFailed(GCharacter& clerk) override;

 private:
  void idleWithoutWork(GCharacter& clerk);
  void deliverItem(GCharacter& clerk);
  void lookForNextCall(GCharacter& clerk);
  void showJobOffer(GCharacter& clerk);
};
