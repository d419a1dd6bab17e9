#include "src/platform/cPatchDownloadWorker.h"

#include <algorithm>
#include <utility>

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/Zip.h"
#include "src/app/Places.h"
#include "src/platform/cPatchManager.h"

namespace {

constexpr int mostAttempts = 11;
constexpr int longestTransfer = 90;
constexpr double shortestPause = 0.2;
constexpr double longestPause = 5;

/// Only the file's name is escaped: the way to it is ours.
std::string escapeFileName(const std::string& url) {
  const size_t name = url.rfind('/') + 1;
  return url.substr(0, name) + http::escape(url.substr(name));
}

bool unpackEntry(ZipArchive& archive, const ZipArchive::Entry& entry, const std::string& folder) {
  if (!staysInside(entry.name)) {
    logLine("not unpacked, leads out of its folder: %s", entry.name.c_str());
    return true;
  }
  if (entry.isFolder()) return files::makeFolderFor(folder + entry.name);
  if (entry.size > ZipArchive::largestEntry) return false;
  std::string bytes(entry.size, '\0');
  return archive.read(entry, bytes.data()) && files::write(folder + entry.name, bytes, files::Safe::afterSync);
}

/// Puts what an archive holds beside it and deletes it; false when the archive is damaged.
bool unpack(const std::string& place) {
  const auto archive = ZipArchive::open(files::onDisk(place));
  if (!archive) return true;  // no archive, whatever its name says: it stays as it is
  const std::string folder = place.substr(0, place.rfind('/') + 1);
  const auto& entries = archive->entries();
  const bool isWhole = std::all_of(entries.begin(), entries.end(),
                                   [&](const auto& entry) { return unpackEntry(*archive, entry, folder); }) &&
                       files::sync();
  files::remove(place);
  return isWhole;
}

}  // namespace

void cPatchDownloadWorker::run() {
  double pause = shortestPause;
  result_ = download();
  for (int attempt = 1; result_ == Result::failed && attempt < mostAttempts; ++attempt) {
    if (!gameClock::wait(pause, application::ending()) || isForgotten()) return;
    pause = std::min(2 * pause, longestPause);
    result_ = download();
  }
  tellProgress(result_ == Result::failed ? 0 : DownloadProgress::partsOfFile);
  if (result_ != Result::arrived) logLine("not downloaded: %s", file_.url.c_str());
}

void cPatchDownloadWorker::end() { cPatchManager::GetInstance()->downloadEnded(*this); }

void cPatchDownloadWorker::tellProgress(int64_t parts) {
  progress_->parts += parts - std::exchange(toldParts_, parts);
}

cPatchDownloadWorker::Result cPatchDownloadWorker::download() {
  const auto tell = [this](int64_t total, int64_t now) {
    // Another attempt begins anew, but the player doesn't see it go back.
    if (total > 0) tellProgress(std::max(toldParts_, now * DownloadProgress::partsOfFile / total));
  };
  const http::Reply reply =
      http::ask({.url = escapeFileName(file_.url), .seconds = longestTransfer, .progress = tell});
  if (reply.end != http::Reply::End::complete) return Result::failed;
  if (!reply.isFile()) return Result::notAvailable;
  const std::string place = PATH_ANDROID_RESOURCE_NOS + file_.path;
  if (!files::write(place, reply.body)) {
    progress_->isStorageFull = true;  // a smaller file beside it may still find room
    return Result::failed;
  }
  const bool isPacked = file_.path.find(".zip") != std::string::npos && !reply.contentType.empty();
  return !isPacked || unpack(place) ? Result::arrived : Result::failed;
}
