#pragma once

#include "src/app/FromAbove.h"

/// What the game does about its requests and replies besides handling them.
class NetworkEvents : public FromAbove<NetworkEvents> {
 public:
  /// True when a request leaves, false when a reply has come, before it is handled.
  virtual void setNetworkLock(bool locked) = 0;
  /// A reply makes no sense: nobody knows what the server did.
  virtual void replyIsUnreadable() = 0;
  /// Play is crippled without what was refused: `ask` is called again in a while.
  virtual void askLater(void (*ask)()) = 0;
  /// Nobody knows whether the server has done what changes the player's shop or what he has.
  virtual void checkShop() = 0;
  /// The same where `look` asks how things stand.
  virtual void lookInto(void (*look)()) = 0;
  /// The same for his money, experience and the like alone.
  virtual void askForTotals() = 0;
  /// Somebody has signed in as the player meanwhile. Told once: whatever the game asks for from now on is refused.
  virtual void signedInElsewhere() = 0;

 protected:
  ~NetworkEvents() = default;
};
