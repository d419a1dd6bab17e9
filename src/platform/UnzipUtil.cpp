#include "src/platform/UnzipUtil.h"

#include <algorithm>
#include <iterator>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Timers.h"

namespace {

constexpr float secondsBetweenChecks = 0.25f;

/// Removes `part` from the text wherever it occurs.
std::string removeFromText(std::string text, const std::string& part) {
  for (size_t start = 0; !part.empty() && (start = text.find(part, start)) != std::string::npos;)
    text.erase(start, part.size());
  return text;
}

}  // namespace

void UnzipUtil::setSelecter(const EndCallback& onComplete, const EndCallback& onError) {
  onComplete_ = onComplete;
  onError_ = onError;
}

bool UnzipUtil::unzip(const std::string& archivePath, const std::string& folder, std::vector<std::string> filters) {
  if (archivePath.empty() || folder.empty()) return false;
  stop();
  folder_ = folder.ends_with('/') ? folder : folder + '/';
  filters_ = std::move(filters);
  archive_ = ZipArchive::open(files::toDiskPath(archivePath));
  if (!archive_) return false;
  unpackedCount_ = entryCount_ = 0;
  state_ = State::working;
  timers::callEvery(secondsBetweenChecks, {this, &UnzipUtil::checkState});
  thread_ = std::jthread([this](std::stop_token stopToken) { extract(stopToken); });
  return true;
}

bool UnzipUtil::shouldUnpack(const ZipArchive::Entry& entry) const {
  const auto isInName = [&](const std::string& filter) { return entry.name.find(filter) != std::string::npos; };
  if (!filters_.empty() && std::none_of(filters_.begin(), filters_.end(), isInName)) return false;
  if (entry.size > ZipArchive::maxEntrySize) return false;  // extract() has no room for it
  // This checks the final path. Removing a text from the entry's name could create a ".." that wasn't in it before.
  if (staysInsideFolder(pathOf(entry))) return true;
  logLine("not unpacked, leads out of its folder: %s", entry.name.c_str());
  return false;
}

std::string UnzipUtil::pathOf(const ZipArchive::Entry& entry) const {
  return removeFromText(entry.name, textToRemove_);
}

void UnzipUtil::extract(std::stop_token stopToken) {
  std::vector<ZipArchive::Entry> entries;
  std::copy_if(archive_->entries().begin(), archive_->entries().end(), std::back_inserter(entries),
               [this](const ZipArchive::Entry& entry) { return shouldUnpack(entry); });
  entryCount_ = static_cast<int>(entries.size());
  // One buffer for all entries, with room for the largest one that is allowed. It isn't filled with zeros, so the
  // system only provides memory for the part that is really used.
  const auto buffer = std::make_unique_for_overwrite<char[]>(ZipArchive::maxEntrySize);
  for (const ZipArchive::Entry& entry : entries) {
    if (stopToken.stop_requested()) return;
    const std::string path = files::writablePath() + folder_ + pathOf(entry);
    const bool isWritten = entry.isFolder()
                               ? files::makeFolderFor(path)
                               : archive_->read(entry, buffer.get()) &&
                                     files::write(path, {buffer.get(), entry.size}, files::SyncTime::later);
    if (!isWritten) {
      logLine("not unpacked: %s", entry.name.c_str());
      state_ = State::error;
      return;
    }
    ++unpackedCount_;
  }
  // Makes sure that all files are really stored, even if the device is switched off now. The callback relies on that.
  state_ = files::sync() ? State::complete : State::error;
}

/// Called several times a second on the main thread, until the background thread has ended.
void UnzipUtil::checkState() {
  if (state_ == State::working) return;
  timers::stop({this, &UnzipUtil::checkState});
  thread_ = {};
  archive_ = nullptr;
  (state_ == State::complete ? onComplete_ : onError_)(this);
}
