#include "src/platform/cPatchDownloadWorker.h"

#include <algorithm>
#include <utility>

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/Zip.h"
#include "src/app/paths.h"
#include "src/platform/cPatchManager.h"

namespace {

constexpr int maxAttempts = 11;
constexpr int transferTimeout = 90;      // seconds
constexpr double firstRetryPause = 0.2;  // seconds
constexpr double maxRetryPause = 5;      // seconds

/// Escapes only the name of the file, because the rest of the address contains no special characters.
std::string escapeFileName(const std::string& url) {
  const size_t nameStart = url.rfind('/') + 1;
  return url.substr(0, nameStart) + http::escapeForUrl(url.substr(nameStart));
}

bool unpackEntry(ZipArchive& archive, const ZipArchive::Entry& entry, const std::string& folder) {
  if (!staysInsideFolder(entry.name)) {
    logLine("not unpacked, leads out of its folder: %s", entry.name.c_str());
    return true;  // the other entries are still unpacked
  }
  if (entry.isFolder()) return files::makeFolderFor(folder + entry.name);
  if (entry.size > ZipArchive::maxEntrySize) return false;
  std::string bytes(entry.size, '\0');
  return archive.read(entry, bytes.data()) && files::write(folder + entry.name, bytes, files::SyncTime::later);
}

/// Unpacks an archive into the folder that it is in, then deletes it. Returns false if a file couldn't be unpacked.
bool unpack(const std::string& path) {
  const auto archive = ZipArchive::open(files::toDiskPath(path));
  if (!archive) return true;  // in spite of its name, the file isn't an archive, so it stays as it is
  const std::string folder = path.substr(0, path.rfind('/') + 1);
  const auto& entries = archive->entries();
  const bool isComplete = std::all_of(entries.begin(), entries.end(),
                                      [&](const auto& entry) { return unpackEntry(*archive, entry, folder); }) &&
                          files::sync();
  files::remove(path);
  return isComplete;
}

}  // namespace

void cPatchDownloadWorker::run() {
  double pause = firstRetryPause;
  result_ = download();
  for (int attempt = 1; result_ == Result::failed && attempt < maxAttempts; ++attempt) {
    if (!gameClock::wait(pause, application::endingToken()) || isDropped()) return;
    pause = std::min(2 * pause, maxRetryPause);
    result_ = download();
  }
  reportProgress(result_ == Result::failed ? 0 : DownloadProgress::partsPerFile);
  if (result_ != Result::arrived) logLine("not downloaded: %s", file_.url.c_str());
}

void cPatchDownloadWorker::end() { cPatchManager::GetInstance()->downloadEnded(*this); }

void cPatchDownloadWorker::reportProgress(int64_t parts) {
  progress_->finishedParts += parts - std::exchange(reportedParts_, parts);
}

cPatchDownloadWorker::Result cPatchDownloadWorker::download() {
  const auto onProgress = [this](int64_t total, int64_t received) {
    // Another attempt starts from the beginning, but the player shouldn't see the progress go back.
    if (total > 0) reportProgress(std::max(reportedParts_, received * DownloadProgress::partsPerFile / total));
  };
  const http::Reply reply = http::sendAndWait(
      {.url = escapeFileName(file_.url), .timeoutSeconds = transferTimeout, .onProgress = onProgress});
  if (reply.outcome != http::Reply::Outcome::complete) return Result::failed;
  if (!reply.isSuccessful()) return Result::notAvailable;
  const std::string path = PATH_ANDROID_RESOURCE_NOS + file_.path;
  if (!files::write(path, reply.body)) {
    progress_->isStorageFull = true;  // the other downloads continue, because there may be room for smaller files
    return Result::failed;
  }
  // An archive is only unpacked if the server's reply has a content type. Which one it is doesn't matter.
  const bool isPacked = file_.path.find(".zip") != std::string::npos && !reply.contentType.empty();
  return !isPacked || unpack(path) ? Result::arrived : Result::failed;
}
