#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Says why a friend's shop can't take an order for clothes.
class CPannelOrderMessage {
 public:
  static constexpr int sceneTag = inFront::orderRefused;

  enum Reason { alreadyRunning = 1, friendHasEnough = 3, playerHasEnough = 4, licenseTaken = 5 };
  static void open(Reason /*reason*/) { notBuilt("CPannelOrderMessage::open"); }
};
