#pragma once

#include "src/app/NotBuilt.h"

/// Says why a friend's shop can't take an order for clothes.
class CPannelOrderMessage {
 public:
  static constexpr int sceneTag = 25;

  enum Reason { alreadyRunning = 1, friendHasEnough = 3, playerHasEnough = 4, licenseTaken = 5 };
  static void open(Reason /*reason*/) { notBuilt("CPannelOrderMessage::open"); }
};
