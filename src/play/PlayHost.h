#pragma once

#include "src/app/FromAbove.h"

class Scene;

/// What play leaves to the floor above it. Who launches the game is its host: one object, made before play begins.
class PlayHost : public FromAbove<PlayHost> {
 public:
  /// Where the player comes to when he leaves play.
  virtual Scene* title() = 0;
  /// A shop's pictures are here. The first time in a session everything that play needs is asked for.
  virtual void shopIsLoaded() = 0;
  /// The server tells anew what the player owns besides his money and what stands in the shop.
  virtual void askForPossessions() = 0;
  /// The player sees his shop, and can be told of what waited for that.
  virtual void playIsReady() = 0;
  /// Midnight has passed since the player was last in his shop. What is counted by days begins anew.
  virtual void dayHasBegun() = 0;
  /// Their list comes back to Guests.
  virtual void askForClerks() = 0;
  /// Who was in the player's shop lately.
  virtual void askForVisitors() = 0;
  /// The player has come into a friend's shop. It may be worth something.
  virtual void friendIsVisited() = 0;

 protected:
  ~PlayHost() = default;
};
