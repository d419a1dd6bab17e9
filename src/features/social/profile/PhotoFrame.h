#pragma once

#include "src/ui/faces/UserPhotoSprite.h"

/// The player's own photo, with another from his album when he picks one.
class PhotoFrame : public Node {
 public:
  explicit PhotoFrame(UserPhotoSprite* photo);

  /// Opens the album.
  void pick();
  bool isChanged() const { return isChanged_; }

  /// The album closes with it.
  void onExit() override;

 private:
  /// Null when it can't be read: the one before stays.
  void take(Texture* picked);

  Ptr<UserPhotoSprite> photo_;
  bool isPicking_ = false;
  bool isChanged_ = false;
};
