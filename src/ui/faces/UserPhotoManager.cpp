#include "src/ui/faces/UserPhotoManager.h"

#include <algorithm>
#include <utility>

#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Pixels.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/cFriendManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/faces/UserPhotoSprite.h"

namespace {

const std::string ownPhotoFolder = std::string(userPhotoFolder) + "own/";
constexpr int maxDownloads = 3;
constexpr int transferTimeout = 90;                        // seconds
constexpr float firstRetryPause = 5, maxRetryPause = 300;  // seconds until an interrupted download is repeated
/// In pixels. Larger pictures are refused, because photos are only shown in a small size.
constexpr unsigned maxPhotoSide = 2048;

/// Returns the path under which the photo from this address is stored, without the file name extension. Returns an
/// empty text if the address contains no file name. The path contains a checksum of the address, because different
/// photos may have the same file name.
std::string pathWithoutExtension(const std::string& address) {
  const size_t slash = address.rfind('/');
  const size_t dot = address.rfind('.');
  if (slash == std::string::npos || dot == std::string::npos || dot <= slash + 1) return "";
  // The player's own photo is a file on the device, which is already at its place.
  if (address.starts_with(userPhotoFolder)) return address.substr(0, dot);
  const uint32_t checksum = ZupUtility::calcCRC(address.data(), address.size(), 0);
  return userPhotoFolder + address.substr(slash + 1, dot - slash - 1) + "-" + std::to_string(checksum);
}

/// The photo's address on the web. For the player's own photo, it may also be the path of a file on the device.
std::string photoAddressOf(int64_t memberNo) { return platform().getUserPhotoFilePath(memberNo); }

class UserPhotoDownloadWorker : public ThreadWorker {
 public:
  UserPhotoDownloadWorker(int64_t memberNo, std::string address)
      : memberNo_(memberNo), address_(std::move(address)) {}

  void run() override {
    const http::Reply reply = http::sendAndWait({.url = address_, .timeoutSeconds = transferTimeout});
    wasInterrupted_ = reply.outcome != http::Reply::Outcome::complete;
    const auto hasType = [&](const char* type) { return reply.contentType.find(type) != std::string::npos; };
    const char* extension = hasType("image/png") ? ".png" : hasType("image/jpeg") ? ".jpg" : nullptr;
    if (!reply.isSuccessful() || !extension || !Pixels::fromBytes(reply.body, address_, maxPhotoSide)) return;
    const std::string path = pathWithoutExtension(address_) + extension;
    if (files::write(path, reply.body)) path_ = path;
  }
  void end() override { UserPhotoManager::getInstance()->onDownloadEnded(memberNo_, path_, wasInterrupted_); }

 private:
  const int64_t memberNo_;
  const std::string address_;
  std::string path_;
  bool wasInterrupted_ = false;
};

}  // namespace

UserPhotoManager::UserPhotoManager() : ThreadWorkerManager(maxDownloads), secondsUntilRetry_(firstRetryPause) {}

UserPhotoManager* UserPhotoManager::getInstance() {
  static auto& manager = *new Ptr<UserPhotoManager>(new UserPhotoManager);
  return manager;
}

UserPhotoSprite* UserPhotoManager::getUserPhoto(int64_t memberNo, int sizeType) {
  if (cFriendManager::isMemberNoForNPC(memberNo)) return nullptr;  // a built-in friend
  auto* sprite = new UserPhotoSprite(memberNo, sizeType);
  const std::string path = getUserPhotoPath(memberNo);
  if (!path.empty()) {
    if (sprite->load(path)) return sprite;
    removeCache(memberNo);  // the file is damaged
  }
  sprite->loadDefaultImg();
  download(memberNo);
  return sprite;
}

std::string UserPhotoManager::getUserPhotoPath(int64_t memberNo) {
  if (const auto known = photoPaths_.find(memberNo); known != photoPaths_.end()) return known->second;
  const std::string path = pathWithoutExtension(photoAddressOf(memberNo));
  // Of the photos from an earlier run, only JPEG files are found. That is enough, because a photo that isn't found is
  // downloaded again.
  if (path.empty() || !files::exists(path + ".jpg")) return "";
  return photoPaths_[memberNo] = path + ".jpg";
}

void UserPhotoManager::removeCache(int64_t memberNo) {
  const std::string path = getUserPhotoPath(memberNo);
  if (path.empty()) return;
  photoPaths_.erase(memberNo);
  textures::remove(path);
  if (!path.starts_with(ownPhotoFolder)) files::remove(path);  // the player's own photos can't be downloaded again
}

std::string UserPhotoManager::saveOwnPhoto(int64_t memberNo, const std::string& photoFile) {
  const std::string path = ownPhotoFolder + std::to_string(memberNo) + ".jpg";
  const auto bytes = files::read(photoFile);
  if (!bytes || !files::write(path, *bytes)) return "";
  removeCache(memberNo);
  textures::remove(path);
  return path;
}

void UserPhotoManager::download(int64_t memberNo) {
  const std::string address = photoAddressOf(memberNo);
  // insert() fails if the photo is already being downloaded.
  if (memberNo == 0 || pathWithoutExtension(address).empty() || !downloadingMembers_.insert(memberNo).second) return;
  thredWorkerAdd(std::make_shared<UserPhotoDownloadWorker>(memberNo, address));
}

void UserPhotoManager::onDownloadEnded(int64_t memberNo, const std::string& path, bool wasInterrupted) {
  downloadingMembers_.erase(memberNo);
  if (wasInterrupted) {
    interruptedMembers_.insert(memberNo);
    timers::callAfter(secondsUntilRetry_, {this, &UserPhotoManager::retryInterrupted});
  }
  if (path.empty()) return;
  secondsUntilRetry_ = firstRetryPause;
  photoPaths_[memberNo] = path;
  UserPhotoSprite::loadTextureInstance(memberNo, path);
}

void UserPhotoManager::retryInterrupted() {
  secondsUntilRetry_ = std::min(2 * secondsUntilRetry_, maxRetryPause);
  for (const int64_t memberNo : std::exchange(interruptedMembers_, {}))
    if (UserPhotoSprite::isDefaultShown(memberNo)) download(memberNo);
}
