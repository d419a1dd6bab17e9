#pragma once

#include "engine/Ref.h"

class Node;
class PlayStage;

/// Ignores touches while a request waits for its reply, except on a message. Also shows a loading symbol until
/// everything that the player is waiting for has arrived. If no reply comes at all, or there is no network, a message
/// appears that ends the game.
class NetworkLock : public Ref {
 public:
  /// Call this with true when a request is sent, and with false when a reply has arrived.
  void setRequestPending(bool isPending);
  /// Call this once a frame.
  void update();

 private:
  /// Called a moment after each request and reply. Locks touches if a reply is missing, and unlocks them otherwise.
  void updateLock();
  bool isPlayerWaiting(const PlayStage& stage) const;
  void updateLoadingSymbol();
  void removeLoadingSymbol();

  Ptr<Node> loadingSymbol_;
  // Times of gameClock::now()
  double timeoutStart_ = 0;   // since then, no reply has arrived
  double noSymbolUntil_ = 0;  // no loading symbol appears before this time
  double waitingSince_ = 0;   // since then, the player has been waiting for something
  /// The last request that the player or his screen has caused. Requests that a reply has caused don't count.
  struct {
    int state = 0;   // what was in front when it was sent: an inFront::State
    int number = 0;  // the value of Session::sentRequestCount at that time
  } lastPlayerRequest_;
  /// A reply has arrived in this frame. So requests in the same frame come from the reply's handler, not the player.
  bool hasReplyThisFrame_ = false;
  bool isGameEnding_ = false;
};
