#pragma once

#include <string>
#include <utility>

#include "engine/Texture.h"

/// A picture that all dolls share. It is loaded on another thread, and downloaded first if it is missing.
class DollSheet : public Ref {
 public:
  explicit DollSheet(std::string file) : file_(std::move(file)) {}

  enum State { notRequested, loading, loaded, missing };
  /// Starts to load the picture if necessary. After a failed download it is `missing` for some seconds, then the next
  /// call tries again.
  State state();
  Texture* texture() const { return texture_.get(); }

 private:
  void startLoading();
  bool hasDownloadFailed() const;
  void onDownloaded();
  void onLoaded(Texture* texture);

  const std::string file_;
  Weak<Texture> texture_;  // owned by the dolls that show it
  State state_ = notRequested;
  bool isDownloading_ = false;  // the picture is being downloaded
  double requestedAt_ = 0;
};
