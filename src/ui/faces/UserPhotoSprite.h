#pragma once

#include <cstdint>
#include <string>

#include "src/ui/cZupSprite.h"

/// Shows the middle square of a photo, that wide: a tall one would cover what stands above its frame.
void showPhoto(Sprite& sprite, Texture* photo, float width);

/// A member's photo with round corners, or a stand-in until it has come. Made by UserPhotoManager.
class UserPhotoSprite : public cZupSprite {
 public:
  /// `sizeType`, 0 to 12, says how wide the picture is shown.
  UserPhotoSprite(int64_t memberNo, int sizeType);
  ~UserPhotoSprite() override;

  static float widthOf(int sizeType);

  /// False when the picture cannot be read.
  bool load(const std::string& path);
  void loadDefaultImg();
  /// It is known what the player looks like: his stand-ins show him.
  static void showPlayer();
  /// As wide as his photo; null leaves what is shown.
  void show(Texture* picture);

  /// A stand-in for the member is there.
  static bool isAwaited(int64_t memberNo);
  /// Every stand-in for the member gives way to his picture.
  static void loadTextureInstance(int64_t memberNo, const std::string& path);

 private:
  void draw(Canvas& canvas, const Transform& toWindow) override;

  const int64_t memberNo_;
  const int sizeType_;
  bool isDefault_ = true;
};
