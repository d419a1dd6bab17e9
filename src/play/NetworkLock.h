#pragma once

#include "engine/Ref.h"

class Node;
class PlayStage;

/// While a request is out, touches on the map rest, until the next reply. One that takes its time has a mark turning
/// over the shop, and one that never ends, or finds no network, ends the game with a message. The mark stays for what
/// the player waits for, whatever else is answered before it.
class NetworkLock : public Ref {
 public:
  /// True when a request leaves, false when a reply has come.
  void set(bool locked);
  /// Once a frame.
  void watch();

 private:
  void apply();
  bool isAnythingAwaited(const PlayStage& stage) const;
  void showMark();
  void removeMark();

  Ptr<Node> mark_;
  double start_ = 0, noMarkBefore_ = 0;
  double awaitedSince_ = 0;
  /// By the player, or by the screen that he has opened.
  struct {
    int state = 0;  // in front just then
    int last = 0;   // as Session::requestsSent counts
  } asked_;
  bool isAnswering_ = false;  // until the frame ends: what is sent meanwhile is the game's own affair
  bool isLost_ = false;
};
