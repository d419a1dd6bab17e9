#include "src/platform/cPatchDownloadWorker.h"

#include <algorithm>

#include "engine/Application.h"
#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/Zip.h"
#include "src/app/Places.h"
#include "src/platform/cPatchManager.h"

namespace {

constexpr int mostAttempts = 11;
constexpr int longestTransfer = 90;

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
  return archive.read(entry, bytes.data()) && files::write(folder + entry.name, bytes);
}

/// Puts what an archive holds beside it and deletes it; false when the archive is damaged.
bool unpack(const std::string& place) {
  const auto archive = ZipArchive::open(files::onDisk(place));
  if (!archive) return true;  // no archive, whatever its name says: it stays as it is
  const std::string folder = place.substr(0, place.rfind('/') + 1);
  const auto& entries = archive->entries();
  const bool isWhole = std::all_of(entries.begin(), entries.end(),
                                   [&](const auto& entry) { return unpackEntry(*archive, entry, folder); });
  files::remove(place);
  return isWhole;
}

}  // namespace

void cPatchDownloadWorker::run() {
  for (int attempt = 0; attempt < mostAttempts && result_ == Result::failed; ++attempt) {
    if (application::ending().stop_requested()) return;
    result_ = download(attempt == 0);
  }
  if (result_ != Result::arrived) logLine("not downloaded: %s", url_.c_str());
}

void cPatchDownloadWorker::end() { cPatchManager::GetInstance()->downloadEnded(*this); }

cPatchDownloadWorker::Result cPatchDownloadWorker::download(bool tellsProgress) const {
  http::Request request{.url = escapeFileName(url_), .seconds = longestTransfer};
  if (tellsProgress) {
    request.progress = [this, lastTotal = int64_t{0}, last = int64_t{0}](int64_t total, int64_t now) mutable {
      progress_->total += total - lastTotal;
      progress_->current += now - last;
      if (now != last) progress_->hasChanged = true;
      lastTotal = total;
      last = now;
    };
  }
  const http::Reply reply = http::ask(request);
  if (reply.end != http::Reply::End::complete) return Result::failed;
  const std::string place = PATH_ANDROID_RESOURCE_NOS + path_;
  if (!reply.isFile()) {
    files::remove(place);
    return Result::notAvailable;
  }
  if (!files::write(place, reply.body)) return Result::failed;
  const bool isPacked = path_.find(".zip") != std::string::npos && !reply.contentType.empty();
  return !isPacked || unpack(place) ? Result::arrived : Result::failed;
}
