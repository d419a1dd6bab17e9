#pragma once

#include "src/app/UpperLayerInterface.h"

/// Events that the player's account and the patcher report to the play scene. While the play scene isn't running,
/// only onOwnPhotoChanged() has an effect.
class PlayEvents : public UpperLayerInterface<PlayEvents> {
 public:
  // The downloads that a shop needs before it opens
  /// Called for each file, but not for a player who has no shop yet. `count` is the number of files so far.
  virtual void onResourceArrived(int count) = 0;
  virtual void onShopDownloaded() = 0;
  /// Like onShopDownloaded(), but for a player who has no shop yet.
  virtual void onNewShopDownloaded() = 0;

  /// Called when the player may have a new photo, which has to be loaded again.
  virtual void onOwnPhotoChanged() = 0;
  /// Called when the player has signed out, somebody else has signed in, or the device has lost the key that
  /// identifies it to the platform server. May be called more than once for the same event.
  virtual void onSignedOut() = 0;

 protected:
  ~PlayEvents() = default;
};
