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
  /// Their list comes back to Guests.
  virtual void askForClerks() = 0;
  /// Who was in the player's shop lately.
  virtual void askForVisitors() = 0;

 protected:
  ~PlayHost() = default;
};
