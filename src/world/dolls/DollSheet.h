#pragma once

#include <string>
#include <utility>

#include "engine/Texture.h"

/// A file with the pictures of many clothes or body parts, which all dolls share. It is loaded on a background
/// thread, and downloaded first if it isn't on the device.
class DollSheet : public Ref {
 public:
  explicit DollSheet(std::string file) : file_(std::move(file)) {}

  enum State { notRequested, loading, loaded, missing };
  /// Returns the state of the file, and starts to load it if necessary. After a failed download, the result is
  /// `missing` for some seconds. Then the next call tries again.
  State loadIfNeeded();
  /// Null while the file isn't loaded.
  Texture* texture() const { return texture_.get(); }

 private:
  void startLoading();
  bool hasDownloadFailed() const;
  void onDownloaded();
  void onLoaded(Texture* texture);

  const std::string file_;
  Weak<Texture> texture_;  // owned by the dolls that show it
  State state_ = notRequested;
  bool isDownloading_ = false;
  double loadStartTime_ = 0;  // when startLoading() was last called, in seconds of gameClock
};
