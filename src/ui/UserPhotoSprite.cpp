#include "src/ui/UserPhotoSprite.h"

#include <iterator>
#include <set>

namespace {

constexpr float widths[] = {24, 32, 35, 39, 42, 45, 32, 25, 30, 50, 65, 67, 102};
constexpr int builtInFriendSize = 6;

std::set<UserPhotoSprite*>& living() {
  static auto& sprites = *new std::set<UserPhotoSprite*>;
  return sprites;
}

}  // namespace

UserPhotoSprite::UserPhotoSprite(int64_t memberNo, int sizeType) : m_memberNo(memberNo), m_sizeType(sizeType) {
  setAnchor({0, 0});
  living().insert(this);
}

UserPhotoSprite::~UserPhotoSprite() { living().erase(this); }

bool UserPhotoSprite::load(const std::string& path) {
  Texture* photo = textures::load(path);
  show(photo);
  return photo;
}

void UserPhotoSprite::loadDefaultImg() {
  load(m_sizeType == builtInFriendSize ? "Image_UI/phone/Pic_39x39/pic_npc_5_32.png"
                                       : "UI_Resources/pic_none_32.png");
  m_isDefault = true;
}

void UserPhotoSprite::show(Texture* photo) {
  if (!photo) return;
  setTexture(photo);
  if (m_sizeType >= 0 && m_sizeType < std::ssize(widths)) setScale(widths[m_sizeType] / size().width);
  m_isDefault = false;
}

void UserPhotoSprite::loadTextureInstance(int64_t memberNo, const std::string& path) {
  for (UserPhotoSprite* sprite : living())
    if (sprite->m_memberNo == memberNo && sprite->m_isDefault)
      textures::loadInBackground(path, {sprite, &UserPhotoSprite::show});
}
