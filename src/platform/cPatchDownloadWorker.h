#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <string>

#include "src/platform/ThreadWorker.h"

/// The bytes of several files that are fetched together. Any thread.
struct DownloadProgress {
  std::atomic<int64_t> total = 0;  // of the files whose length is known
  std::atomic<int64_t> current = 0;
  std::atomic<bool> hasChanged = false;
};

/// Fetches one file of the resource server, and unpacks it when it is an archive. What breaks off is tried again.
class cPatchDownloadWorker : public ThreadWorker {
 public:
  enum class Result { failed, notAvailable, arrived };

  /// `path` is where the file goes below the resource root.
  cPatchDownloadWorker(std::string url, std::string path, std::shared_ptr<DownloadProgress> progress)
      : url_(std::move(url)), path_(std::move(path)), progress_(std::move(progress)) {}

  void run() override;
  void end() override;

  const std::string& path() const { return path_; }
  Result result() const { return result_; }

 private:
  Result download(bool tellsProgress) const;

  const std::string url_;
  const std::string path_;
  const std::shared_ptr<DownloadProgress> progress_;
  Result result_ = Result::failed;
};
