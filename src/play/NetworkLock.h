#pragma once

#include "engine/Ref.h"

class Node;
class PlayStage;

/// Ignores touches on the map from a request until the next reply. If a reply takes longer, a loading symbol
/// appears over the shop. It stays until everything that the player is waiting for has arrived. If no reply comes at
/// all, or there is no network, a message ends the game.
class NetworkLock : public Ref {
 public:
  /// Call this with true when a request is sent, and with false when a reply has arrived.
  void setRequestPending(bool isPending);
  /// Call this once a frame.
  void update();

 private:
  void updateLock();
  bool isPlayerWaiting(const PlayStage& stage) const;
  void updateLoadingSymbol();
  void removeLoadingSymbol();

  Ptr<Node> loadingSymbol_;
  double timeoutStart_ = 0, noSymbolUntil_ = 0;
  double waitingSince_ = 0;
  /// The last request that the player or his screen has caused. Requests that the game sends by itself don't count.
  struct {
    int state = 0;   // what was in front at that time: an inFront::State
    int number = 0;  // its number, as counted by Session::requestsSent
  } lastPlayerRequest_;
  // a reply arrived in this frame: requests sent now come from the game, not the player
  bool hasReplyThisFrame_ = false;
  bool isGameEnding_ = false;
};
