#pragma once

#include <cstdint>
#include <string>

#include "src/ui/cZupSprite.h"

/// A member's photo with rounded corners. It shows a default picture until the photo is loaded. Use memberPhoto() to
/// create one.
class UserPhotoSprite : public cZupSprite {
 public:
  /// `sizeType`, 0 to 12, says how wide the picture is shown.
  UserPhotoSprite(int64_t memberNo, int sizeType);
  ~UserPhotoSprite() override;

  static float widthOf(int sizeType);

  /// Returns false if the picture can't be read.
  bool load(const std::string& path);
  void loadDefaultImg();
  /// Call this when it is known what the player's character looks like. The default pictures of the player then show
  /// it.
  static void updatePlayerFaces();
  /// Shows this picture in the size of the photo. Does nothing if it is null.
  void show(Texture* picture);

  /// Whether a sprite of this member still shows the default picture.
  static bool isDefaultShown(int64_t memberNo);
  /// Replaces the default picture of this member with the photo in this file, wherever it is shown.
  static void loadTextureInstance(int64_t memberNo, const std::string& path);

 private:
  void draw(Canvas& canvas, const Transform& toWindow) override;

  const int64_t memberNo_;
  const int sizeType_;
  bool isDefault_ = true;
};
