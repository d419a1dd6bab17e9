#include "src/world/dolls/DollSheet.h"

#include "engine/Clock.h"
#include "src/app/ZupUtility.h"
#include "src/platform/cPatchManager.h"
#include "src/platform/resources.h"

namespace {

constexpr const char* folder = "/Images";

}  // namespace

DollSheet::State DollSheet::loadIfNeeded() {
  constexpr double retryDelay = 5;  // seconds
  const bool hasFailed = hasDownloadFailed();
  if (hasFailed && gameClock::now() - loadStartTime_ < retryDelay) return missing;
  if (hasFailed || state_ == notRequested || (state_ == loaded && !texture_)) startLoading();
  if (texture_) texture_->markAsUsed();
  return state_;
}

/// Whether the download has ended without a file. Downloads can fail. cPatchManager also cancels them when the player
/// goes to another shop.
bool DollSheet::hasDownloadFailed() const {
  return state_ == loading && isDownloading_ &&
         !cPatchManager::GetInstance()->isExistDownloadList(std::string(folder) + "/" + file_);
}

void DollSheet::startLoading() {
  state_ = loading;
  isDownloading_ = true;
  loadStartTime_ = gameClock::now();
  if (ZupUtility::isExistResourceFile(folder, file_, {this, &DollSheet::onDownloaded})) onDownloaded();
  else if (cPatchManager::GetInstance()->getCRC(folder, file_) == 0) state_ = missing;  // the server has no such file
}

void DollSheet::onDownloaded() {
  isDownloading_ = false;
  textures::loadInBackground(ZupUtility::getResourceFilePath(folder, file_), {this, &DollSheet::onLoaded},
                             Texture::Storage::memory);
}

void DollSheet::onLoaded(Texture* texture) {
  texture_ = texture;
  state_ = texture ? loaded : missing;
}
