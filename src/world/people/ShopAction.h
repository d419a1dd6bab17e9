#pragma once

#include "src/world/people/HairAction.h"

/// The shop's master: who brings coffee, magazines and cookies to those who wait, and with work of his own serves
/// customers like any other clerk.
class ShopAction : public HairAction {
 public:
  enum Step {
    takeCall = 20,
    prepareItem = 21,
    pickUpItem = 22,
    bringItem = 23,
    handOver = 24,

    goWhereSent = 25  // by the player
  };

  void ProcessAI(GCharacter& clerk) override;

 protected:
  void walkHasFailed(GCharacter& clerk) override;

 private:
  void beAtLeisure(GCharacter& clerk);
  void serveItem(GCharacter& clerk);
  void finishCall(GCharacter& clerk);
  void offerJob(GCharacter& clerk);
};
