#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <string>

#include "src/platform/ThreadWorker.h"

/// Where a file is fetched, and where it goes below the resource root.
struct Download {
  std::string url;
  std::string path;
};

/// How much has come of several files that are fetched together. Any thread.
struct DownloadProgress {
  /// Each file counts as many parts, however long it is: nobody knows the length of those that are still to come.
  static constexpr int64_t partsOfFile = 1000;
  std::atomic<int64_t> parts = 0;
  /// What has come can't be kept on the device.
  std::atomic<bool> isStorageFull = false;
};

/// Fetches one file of the resource server, and unpacks it when it is an archive. What breaks off is tried again,
/// with longer and longer pauses: half a minute passes before a file is given up.
class cPatchDownloadWorker : public ThreadWorker {
 public:
  enum class Result { failed, notAvailable, arrived };

  cPatchDownloadWorker(Download file, std::shared_ptr<DownloadProgress> progress)
      : file_(std::move(file)), progress_(std::move(progress)) {}

  void run() override;
  void end() override;

  const Download& file() const { return file_; }
  Result result() const { return result_; }

 private:
  Result download();
  void tellProgress(int64_t parts);

  const Download file_;
  const std::shared_ptr<DownloadProgress> progress_;
  int64_t toldParts_ = 0;
  Result result_ = Result::failed;
};
