#include "src/ui/CDownloadObjIcon.h"

#include <algorithm>

#include "engine/Files.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/platform/cPatchManager.h"
#include "src/platform/resources.h"
#include "src/ui/cZupSprite.h"

CDownloadObjIcon::~CDownloadObjIcon() { ZupUtility::removeDownloadCallBack(this); }

void CDownloadObjIcon::setObject(const Picture& picture) {
  ZupUtility::removeDownloadCallBack(this);
  picture_ = picture;
  createIcon();
}

bool CDownloadObjIcon::isPictureOnServer() const {
  // The checksum is 0 if the resource server doesn't offer the file.
  return cPatchManager::GetInstance()->getCRC(picture_.folder, picture_.file) != 0;
}

/// Requests the picture again if it is no longer being downloaded. The server may have failed, or the player may have
/// opened another shop, which cancels all downloads.
void CDownloadObjIcon::retryDownload() {
  const bool isDownloading = cPatchManager::GetInstance()->isExistDownloadList(picture_.folder + "/" + picture_.file);
  if (!isPictureOnServer() || isDownloading || player().isSwitchingShop) return;
  constexpr float maxPauseSeconds = 60;
  secondsUntilRetry_ = std::min(2 * secondsUntilRetry_, maxPauseSeconds);
  createIcon();
}

/// Shows the picture, or the loading mark until it has been downloaded. The download calls this function again.
void CDownloadObjIcon::createIcon() {
  removeChild(icon_);
  sprite_ = nullptr;
  icon_ = new cZupIcon;
  constexpr int zOverOtherChildren = 415;
  addChild(icon_, zOverOtherChildren, /*tag=*/0);
  timers::stop({this, &CDownloadObjIcon::retryDownload});
  const std::string bundledFile = picture_.folder.substr(1) + "/" + picture_.file;  // without the leading "/"
  const bool usesBundledFile = !isPictureOnServer() && files::exists(bundledFile);
  // In spite of its name, isExistResourceFile() also starts the download if the file isn't on the device.
  if (!usesBundledFile &&
      !ZupUtility::isExistResourceFile(picture_.folder, picture_.file, {this, &CDownloadObjIcon::createIcon})) {
    timers::callEvery(secondsUntilRetry_, {this, &CDownloadObjIcon::retryDownload});
    return icon_->initLoadingAni(picture_.position);
  }
  Texture* texture =
      textures::load(usesBundledFile ? bundledFile : ZupUtility::getResourceFilePath(picture_.folder, picture_.file));
  const int frameCount = std::max(picture_.frameCount, 1);
  Sprite* sprite = frameCount == 1 ? new cZupSprite(texture)
                                   : createAnimatedSprite(frames::split(texture, frameCount),
                                                          static_cast<float>(picture_.frameMilliseconds) / 1000);
  sprite->setPosition(picture_.position);
  sprite->setAnchor(picture_.anchor);
  sprite->setScale(picture_.scale);
  sprite->setOpacity(picture_.opacity);
  sprite->setColor(picture_.color);
  icon_->initIcon(sprite_ = sprite);
}
