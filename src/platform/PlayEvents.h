#pragma once

#include "src/app/UpperLayerInterface.h"

/// Events for the play scene, from the player's account and the patcher. They may also be sent while the play scene
/// isn't running; then most of them have no effect.
class PlayEvents : public UpperLayerInterface<PlayEvents> {
 public:
  // The downloads that a shop needs before it opens
  /// `count` is the number of files that have arrived so far.
  virtual void onResourceArrived(int count) = 0;
  /// All files have arrived.
  virtual void onShopDownloaded() = 0;
  /// Like onShopDownloaded(), but for a player who has no shop yet.
  virtual void onNewShopDownloaded() = 0;

  virtual void onOwnPhotoChanged() = 0;
  /// Called when the player has signed out, somebody else has signed in, or the device has lost its key. Java may
  /// report the same event more than once.
  virtual void onSignedOut() = 0;

 protected:
  ~PlayEvents() = default;
};
