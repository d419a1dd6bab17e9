#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <string>

#include "src/platform/ThreadWorker.h"

/// The address of a file, and its path below the resource folder.
struct Download {
  std::string url;
  std::string path;
};

/// The progress of several files that are downloaded together. Thread-safe.
struct DownloadProgress {
  /// Each file counts as this many parts, whatever its size is. The sizes aren't known before the downloads begin.
  static constexpr int64_t partsPerFile = 1000;
  std::atomic<int64_t> finishedParts = 0;  // a file that the server doesn't have counts as finished
  /// True if a file was downloaded but couldn't be saved on the device.
  std::atomic<bool> isStorageFull = false;
};

/// Downloads one file from the resource server, and unpacks it if it is an archive. If that fails, it is repeated for
/// about half a minute, with longer and longer pauses.
class cPatchDownloadWorker : public ThreadWorker {
 public:
  enum class Result {
    failed,
    notAvailable,  // the server has replied with an error, for example because it doesn't have the file
    arrived,
  };

  cPatchDownloadWorker(Download file, std::shared_ptr<DownloadProgress> progress)
      : file_(std::move(file)), progress_(std::move(progress)) {}

  void run() override;
  void end() override;

  const Download& file() const { return file_; }
  Result result() const { return result_; }

 private:
  Result download();
  /// Adds this file's progress to the common progress. `parts` is how much of the file has arrived.
  void reportProgress(int64_t parts);

  const Download file_;
  const std::shared_ptr<DownloadProgress> progress_;
  int64_t reportedParts_ = 0;  // what reportProgress() has added for this file so far
  Result result_ = Result::failed;
};
