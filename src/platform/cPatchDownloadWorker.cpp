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

constexpr int mostAttempts = 11;
constexpr int longestTransfer = 90;
constexpr double shortestPause = 0.2;
constexpr double longestPause = 5;

/// Escapes only the name of the file, because the rest of the address contains no special characters.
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

/// Unpacks an archive into its own folder, then deletes it. Returns false if the archive is damaged.
bool unpack(const std::string& place) {
  const auto archive = ZipArchive::open(files::toDiskPath(place));
  if (!archive) return true;  // in spite of its name, it isn't an archive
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
    if (!gameClock::wait(pause, application::ending()) || isDropped()) return;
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
    // Another attempt starts from the beginning, but the progress that the player sees never goes back.
    if (total > 0) tellProgress(std::max(toldParts_, now * DownloadProgress::partsOfFile / total));
  };
  const http::Reply reply =
      http::ask({.url = escapeFileName(file_.url), .seconds = longestTransfer, .progress = tell});
  if (reply.end != http::Reply::End::complete) return Result::failed;
  if (!reply.isFile()) return Result::notAvailable;
  const std::string place = PATH_ANDROID_RESOURCE_NOS + file_.path;
  if (!files::write(place, reply.body)) {
    progress_->isStorageFull = true;  // smaller files may still fit
    return Result::failed;
  }
  const bool isPacked = file_.path.find(".zip") != std::string::npos && !reply.contentType.empty();
  return !isPacked || unpack(place) ? Result::arrived : Result::failed;
}
