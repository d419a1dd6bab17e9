#include "src/ui/UserPhotoSprite.h"

#include <algorithm>
#include <iterator>
#include <set>

#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/OwnFace.h"

namespace {

constexpr int builtInFriendSize = 6, faceTag = 1;

std::set<UserPhotoSprite*>& living() {
  static auto& sprites = *new std::set<UserPhotoSprite*>;
  return sprites;
}

}  // namespace

void showPhoto(Sprite& sprite, Texture* photo, float width) {
  const Size whole = photo->size();
  const float side = std::min(whole.width, whole.height);
  sprite.setTexture(photo);
  sprite.setTextureRect({(whole.width - side) / 2, (whole.height - side) / 2, side, side});
  sprite.setScale(width / side);
}

UserPhotoSprite::UserPhotoSprite(int64_t memberNo, int sizeType) : memberNo_(memberNo), sizeType_(sizeType) {
  setAnchor({0, 0});
  living().insert(this);
}

UserPhotoSprite::~UserPhotoSprite() { living().erase(this); }

float UserPhotoSprite::widthOf(int sizeType) {
  constexpr float widths[] = {24, 32, 35, 39, 42, 45, 32, 25, 30, 50, 65, 67, 102};
  return widths[std::clamp(sizeType, 0, 12)];
}

bool UserPhotoSprite::load(const std::string& path) {
  Texture* photo = textures::load(path);
  show(photo);
  return photo;
}

void UserPhotoSprite::loadDefaultImg() {
  if (memberNo_ == platform().getMemberNo() && load("UI_Resources/pic_own.png"))
    if (Node* face = OwnFace::current().inSquare(size().width)) {
      addChild(face, 0, faceTag);
      isDefault_ = true;
      return;
    }
  load(sizeType_ == builtInFriendSize ? "Image_UI/phone/Pic_39x39/pic_npc_5_32.png" : "UI_Resources/pic_none_32.png");
  isDefault_ = true;
}

void UserPhotoSprite::show(Texture* photo) {
  if (!photo) return;
  removeChildByTag(faceTag);
  showPhoto(*this, photo, widthOf(sizeType_));
  isDefault_ = false;
}

void UserPhotoSprite::loadTextureInstance(int64_t memberNo, const std::string& path) {
  for (UserPhotoSprite* sprite : living())
    if (sprite->memberNo_ == memberNo && sprite->isDefault_)
      textures::loadInBackground(path, {sprite, &UserPhotoSprite::show});
}
