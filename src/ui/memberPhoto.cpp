#include "src/ui/memberPhoto.h"

#include "src/app/ZupUtility.h"
#include "src/data/cFriendManager.h"
#include "src/ui/UserPhotoManager.h"
#include "src/ui/UserPhotoSprite.h"

namespace {

Sprite* builtInPhoto(int64_t memberNo, int sizeType) {
  const std::string file = cFriendManager::getPictureFileNameForNPC(memberNo);
  if (file.empty()) return nullptr;
  auto* photo = new cZupSprite(ZupUtility::initTexture(file, "Image_UI/phone/Pic_39x39/"));
  photo->setAnchor({0, 0});
  if (photo->size().width > 0) photo->setScale(UserPhotoSprite::widthOf(sizeType) / photo->size().width);
  return photo;
}

}  // namespace

Sprite* memberPhoto(int64_t memberNo, int sizeType, const std::string& picture) {
  if (cFriendManager::isMemberNoForNPC(memberNo)) return builtInPhoto(memberNo, sizeType);
  cFriendManager& friends = *cFriendManager::GetInstance();
  if (!friends.GetFriendInfoByMemberNo(memberNo)) friends.AddNotFriend(memberNo, picture);
  return UserPhotoManager::getInstance()->getUserPhoto(memberNo, sizeType);
}

void addMemberPhoto(Node& parent, Point at, int64_t memberNo, int sizeType, const std::string& picture, int z) {
  Sprite* photo = memberPhoto(memberNo, sizeType, picture);
  if (!photo) return;
  photo->setPosition(at);
  parent.addChild(photo, z);
}
