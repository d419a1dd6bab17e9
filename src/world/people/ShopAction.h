#pragma once

#include "src/world/people/ClerkAction.h"

/// A clerk who brings coffee, magazines and cookies to those who wait.
class ShopAction : public ClerkAction {
 public:
  enum Step {
    takeCall = 20,
    prepareItem = 21,
    pickUpItem = 22,
    bringItem = 30,
    handOver = 31,

    goWhereSent = 40  // by the player
  };

  void ProcessAI(GCharacter& clerk) override;

 protected:
  void walkHasFailed(GCharacter& clerk) override;

 private:
  void beIdle(GCharacter& clerk);
  void serveItem(GCharacter& clerk);
  void finishCall(GCharacter& clerk);
  void offerJob(GCharacter& clerk);
};
