#include "src/ui/faces/memberPhoto.h"

#include "src/app/ZupUtility.h"
#include "src/data/cFriendManager.h"
#include "src/ui/faces/UserPhotoManager.h"

namespace {

UserPhotoSprite* builtInPhoto(int64_t memberNo, int sizeType) {
  const std::string file = cFriendManager::getPictureFileNameForNPC(memberNo);
  if (file.empty()) return nullptr;
  auto* photo = new UserPhotoSprite(memberNo, sizeType);
  photo->show(ZupUtility::initTexture(file, "Image_UI/phone/Pic_39x39/"));
  return photo;
}

}  // namespace

UserPhotoSprite* memberPhoto(int64_t memberNo, int sizeType, const std::string& picture) {
  if (cFriendManager::isMemberNoForNPC(memberNo)) return builtInPhoto(memberNo, sizeType);
  cFriendManager& friends = *cFriendManager::GetInstance();
  if (!friends.GetFriendInfoByMemberNo(memberNo)) friends.AddNotFriend(memberNo, picture);
  return UserPhotoManager::getInstance()->getUserPhoto(memberNo, sizeType);
}

UserPhotoSprite* addMemberPhoto(Node& parent, Point at, int64_t memberNo, int sizeType, const std::string& picture,
                                int z) {
  UserPhotoSprite* photo = memberPhoto(memberNo, sizeType, picture);
  if (!photo) return nullptr;
  photo->setPosition(at);
  parent.addChild(photo, z);
  return photo;
}
