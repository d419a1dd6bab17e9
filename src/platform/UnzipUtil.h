#pragma once

#include <atomic>
#include <memory>
#include <string>
#include <thread>
#include <vector>

#include "engine/Callback.h"
#include "engine/Zip.h"

/// Unpacks an archive on a background thread. Set the callbacks with setSelecter(), then call unzip(). getCount() and
/// getMaxCount() tell the progress. Keep this object until one of the callbacks has been called.
class UnzipUtil : public Ref {
 public:
  enum class State { working = 0, complete = 2, error = 3 };
  using EndCallback = Callback<UnzipUtil*>;

  /// Sets the callbacks. One of them is called on the main thread when unpacking has ended.
  void setSelecter(const EndCallback& onComplete, const EndCallback& onError);
  /// Removes this text from the path of each file that is unpacked.
  void setRemoveString(const std::string& text) { textToRemove_ = text; }

  /// Starts unpacking the archive into `folder`, which is below files::writablePath(). If there are filters, unpacks
  /// only the entries whose names contain one of these texts. An entry is a file or folder. Returns false if the
  /// archive can't be read.
  bool unzip(const std::string& archivePath, const std::string& folder, std::vector<std::string> filters);
  /// Stops unpacking, and waits until the current entry is written. After that, no callback is called, unless
  /// unpacking had already ended.
  void stop() { thread_ = {}; }

  /// How many entries are already unpacked.
  int getCount() const { return unpackedCount_; }
  /// How many entries will be unpacked in total.
  int getMaxCount() const { return entryCount_; }
  State getState() const { return state_; }

 private:
  bool shouldUnpack(const ZipArchive::Entry& entry) const;
  std::string pathOf(const ZipArchive::Entry& entry) const;
  void extract(std::stop_token stopToken);
  void checkState();

  EndCallback onComplete_;
  EndCallback onError_;
  std::string textToRemove_;
  std::string folder_;
  std::vector<std::string> filters_;
  std::unique_ptr<ZipArchive> archive_;
  std::atomic<int> unpackedCount_ = 0;
  std::atomic<int> entryCount_ = 0;
  std::atomic<State> state_ = State::working;
  std::jthread thread_;  // declared last, so that it ends before the other members are destroyed
};
