#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <string>

#include "src/platform/ThreadWorker.h"

class UserPhotoSprite;

/// The members' photos. Asked for one it answers at once with a sprite, and fetches the picture when it is not on the
/// device yet.
class UserPhotoManager : public ThreadWorkerManager {
 public:
  static UserPhotoManager* getInstance();

  /// For the size see UserPhotoSprite. Null for the built-in friends, whose pictures come with the game.
  UserPhotoSprite* getUserPhoto(int64_t memberNo, int sizeType);
  /// Where the photo is on the device; empty when it isn't there.
  std::string getUserPhotoPath(int64_t memberNo);
  /// The player's own photo is a copy of this one from now on. Answers its place; empty when it can't be kept.
  std::string keepOwnPhoto(int64_t memberNo, const std::string& photo);
  /// The member has a new photo: the old one is deleted.
  void removeCache(int64_t memberNo);

  /// For the worker, on the main thread. `path` is empty when there was no picture to be had. What broke off is
  /// fetched again as long as somebody looks at the stand-in.
  void downloadEnded(int64_t memberNo, const std::string& path, bool isBrokenOff);

 private:
  UserPhotoManager();
  void download(int64_t memberNo);
  void tryAgain();

  std::map<int64_t, std::string> paths_;
  std::set<int64_t> underWay_;
  std::set<int64_t> brokenOff_;
  float pause_;  // until these are tried again
};
