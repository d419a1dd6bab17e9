#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <string>

#include "src/platform/ThreadWorker.h"

class UserPhotoSprite;

/// The photos of the members: the player, friends and other players. getUserPhoto() returns a sprite at once. If the
/// photo isn't on the device yet, the sprite shows a default picture until the photo is downloaded.
class UserPhotoManager : public ThreadWorkerManager {
 public:
  static UserPhotoManager* getInstance();

  /// `sizeType` is a UserPhotoSprite::SizeType. Returns null for the built-in friends, who aren't real
  /// players: createMemberPhoto() shows their pictures, which come with the game.
  UserPhotoSprite* getUserPhoto(int64_t memberNo, int sizeType);
  /// The path of the photo on the device. Empty if it isn't there.
  std::string getUserPhotoPath(int64_t memberNo);
  /// Stores a copy of this file as the player's own photo. Returns the path of the copy, or an empty text if it can't
  /// be written.
  std::string saveOwnPhoto(int64_t memberNo, const std::string& photoFile);
  /// Call this if a member has a new photo, or if the stored one is damaged. The old one is forgotten, and its file
  /// is deleted if it can be downloaded again.
  void removeCache(int64_t memberNo);

  /// Called on the main thread when a download has ended. `path` is empty if there was no usable picture. After an
  /// interrupted connection, the download is repeated later if the photo is still needed.
  void onDownloadEnded(int64_t memberNo, const std::string& path, bool wasInterrupted);

 private:
  UserPhotoManager();
  void download(int64_t memberNo);
  void retryInterrupted();

  std::map<int64_t, std::string> photoPaths_;  // by member number
  std::set<int64_t> downloadingMembers_;
  std::set<int64_t> interruptedMembers_;  // members whose photo has to be downloaded again
  float secondsUntilRetry_;
};
