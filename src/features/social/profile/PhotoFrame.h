#pragma once

#include <cstdint>

#include "engine/Sprite.h"

/// The player's own photo, with another from his album when he picks one.
class PhotoFrame : public Node {
 public:
  /// `width` is how wide a picked photo is shown.
  PhotoFrame(Sprite* photo, float width);

  /// Opens the album.
  void pick();
  bool isChanged() const { return isChanged_; }

 private:
  /// Null when it can't be read: the one before stays.
  void take(Texture* picked);

  Ptr<Sprite> photo_;
  const float width_;
  bool isChanged_ = false;
};
