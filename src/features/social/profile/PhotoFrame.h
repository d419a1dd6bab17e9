#pragma once

#include "src/ui/faces/UserPhotoSprite.h"

/// Shows a photo. The player can replace it with another one from the device's album.
class PhotoFrame : public Node {
 public:
  explicit PhotoFrame(UserPhotoSprite* photo);

  void openAlbum();
  bool hasNewPhoto() const { return hasNewPhoto_; }

  void onExit() override;

 private:
  /// Called with the photo that the player has chosen. If it can't be read, it is null, and the old photo stays.
  void onPicked(Texture* picked);

  Ptr<UserPhotoSprite> photo_;
  bool isAlbumOpen_ = false;
  bool hasNewPhoto_ = false;
};
