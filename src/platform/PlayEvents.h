#pragma once

#include "src/app/UpperLayerInterface.h"

/// Events from the platform and the patcher for the play scene. They may also be sent while there is none.
class PlayEvents : public UpperLayerInterface<PlayEvents> {
 public:
  // The downloads that a shop needs before it opens
  virtual void resourceArrived(int count) = 0;
  virtual void shopDownloaded() = 0;
  /// Like shopDownloaded(), but for a player who has no shop yet.
  virtual void newShopDownloaded() = 0;

  virtual void ownPhotoChanged() = 0;
  /// Called when the player has signed out, somebody else has signed in, or the device has lost its key. Java may
  /// report the same event more than once.
  virtual void signedOut() = 0;

 protected:
  ~PlayEvents() = default;
};
