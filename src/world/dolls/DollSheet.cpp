#include "src/world/dolls/DollSheet.h"

#include "engine/Clock.h"
#include "src/app/ZupUtility.h"
#include "src/platform/cPatchManager.h"
#include "src/platform/resources.h"

namespace {

constexpr const char* folder = "/Images";

}  // namespace

DollSheet::State DollSheet::state() {
  constexpr double untilNextTry = 5;  // seconds
  const bool isGivenUp = this->isGivenUp();
  if (isGivenUp && gameClock::now() - askedAt_ < untilNextTry) return missing;
  if (isGivenUp || state_ == unknown || (state_ == here && !texture_)) ask();
  if (texture_) texture_->noteUse();
  return state_;
}

/// Whether the download has failed, or has been forgotten because another shop was opened.
bool DollSheet::isGivenUp() const {
  return state_ == onItsWay && isFetched_ &&
         !cPatchManager::GetInstance()->isExistDownloadList(std::string(folder) + "/" + file_);
}

void DollSheet::ask() {
  state_ = onItsWay;
  isFetched_ = true;
  askedAt_ = gameClock::now();
  if (ZupUtility::isExistResourceFile(folder, file_, {this, &DollSheet::hasArrived})) hasArrived();
  else if (cPatchManager::GetInstance()->getCRC(folder, file_) == 0) state_ = missing;  // not on the server either
}

void DollSheet::hasArrived() {
  isFetched_ = false;
  textures::loadInBackground(ZupUtility::getResourceFilePath(folder, file_), {this, &DollSheet::wasRead},
                             Texture::Home::memory);
}

void DollSheet::wasRead(Texture* texture) {
  texture_ = texture;
  state_ = texture ? here : missing;
}
