#pragma once

#include "engine/Ref.h"

class Node;

/// While a request is out, touches on the map rest. One that takes its time has a mark turning over the shop, and one
/// that never ends, or finds no network, ends the game with a message.
class NetworkLock : public Ref {
 public:
  /// True when a request leaves, false when its reply was handled.
  void set(bool locked);
  /// Once a frame.
  void watch();

 private:
  void showMark();

  bool isWanted_ = false;
  Ptr<Node> mark_;
  double start_ = 0;
  bool isLost_ = false;
};
