#pragma once

#include <cstdint>
#include <string>

#include "src/ui/cZupSprite.h"

/// A member's photo with rounded corners. It shows a default picture until the photo is loaded. Use
/// createMemberPhoto() to create one.
class UserPhotoSprite : public cZupSprite {
 public:
  /// How wide a photo is shown. The names say the width in points.
  enum SizeType {
    width24,
    width32,
    width35,
    width39,
    width42,
    width45,
    width32BuiltInFriend,  // not used
    width25,
    width30,
    width50,
    width65,
    width67,
    width102
  };

  UserPhotoSprite(int64_t memberNo, int sizeType);
  ~UserPhotoSprite() override;

  static float widthOf(int sizeType);

  /// Returns false if the picture can't be read.
  bool load(const std::string& path);
  void loadDefaultImg();
  /// Call this when it is known what the player's character looks like. After that, the player's default pictures
  /// show the character's face.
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
  bool showsDefaultPicture_ = true;
};
