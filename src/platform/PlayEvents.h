#pragma once

#include "src/app/FromAbove.h"

/// What the platform and the patcher tell those who play. Without a play scene nothing comes of it.
class PlayEvents : public FromAbove<PlayEvents> {
 public:
  // What a shop needs is fetched before it opens
  virtual void resourceArrived(int count) = 0;
  virtual void shopIsComplete() = 0;
  /// The same for a player who has no shop yet.
  virtual void newShopIsComplete() = 0;

  virtual void ownPhotoChanged() = 0;
  /// Whoever plays is signed in no more: he has left his account, another has signed in, or the device has no key any
  /// more. Java may tell of several.
  virtual void signedOut() = 0;

 protected:
  ~PlayEvents() = default;
};
