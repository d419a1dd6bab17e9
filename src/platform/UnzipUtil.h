#pragma once

#include <atomic>
#include <memory>
#include <string>
#include <thread>
#include <vector>

#include "engine/Callback.h"
#include "engine/Zip.h"

/// Unpacks an archive on a thread of its own. Tell it whom to call with setSelecter, then unzip(); ask for the counts
/// as it goes. It has to be kept alive until it has called back.
class UnzipUtil : public Ref {
 public:
  enum class State { working = 0, complete = 2, error = 3 };
  using Ended = Callback<UnzipUtil*>;

  void setSelecter(const Ended& complete, const Ended& error);
  /// This text is taken out of every path that is written.
  void setRemoveString(const std::string& text) { removeText_ = text; }

  /// Unpacks the entries whose name contains one of the filters (without any: all) into a folder below the writable
  /// path. False when there is no archive to be read.
  bool unzip(const std::string& archivePath, const std::string& folder, std::vector<std::string> filters);
  /// Gives up after the entry being written, and waits for that.
  void stop() { thread_ = {}; }

  int getCount() const { return count_; }
  int getMaxCount() const { return maxCount_; }
  State getState() const { return state_; }

 private:
  bool isTaken(const ZipArchive::Entry& entry) const;
  std::string pathOf(const ZipArchive::Entry& entry) const;
  void extract(std::stop_token stop);
  void checkState();

  Ended complete_;
  Ended error_;
  std::string removeText_;
  std::string folder_;
  std::vector<std::string> filters_;
  std::unique_ptr<ZipArchive> archive_;
  std::atomic<int> count_ = 0;
  std::atomic<int> maxCount_ = 0;
  std::atomic<State> state_ = State::working;
  std::jthread thread_;  // last, so that it ends before what it works on
};
