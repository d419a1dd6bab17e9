#include "src/ui/faces/memberPhoto.h"

#include "src/app/ZupUtility.h"
#include "src/data/cFriendManager.h"
#include "src/ui/faces/UserPhotoManager.h"

namespace {

UserPhotoSprite* createBuiltInPhoto(int64_t memberNo, int sizeType) {
  const std::string file = cFriendManager::getPictureFileNameForNPC(memberNo);
  if (file.empty()) return nullptr;
  auto* photo = new UserPhotoSprite(memberNo, sizeType);
  photo->show(ZupUtility::initTexture(file, "Image_UI/phone/Pic_39x39/"));
  return photo;
}

}  // namespace

UserPhotoSprite* createMemberPhoto(int64_t memberNo, int sizeType, const std::string& photoAddress) {
  if (cFriendManager::isMemberNoForNPC(memberNo)) return createBuiltInPhoto(memberNo, sizeType);
  cFriendManager& friends = *cFriendManager::GetInstance();
  // UserPhotoManager finds the photo's address in the list of friends. So other members are stored there, too.
  if (!friends.GetFriendInfoByMemberNo(memberNo)) friends.AddNotFriend(memberNo, photoAddress);
  return UserPhotoManager::getInstance()->getUserPhoto(memberNo, sizeType);
}

UserPhotoSprite* addMemberPhoto(Node& parent, Point photoPosition, int64_t memberNo, int sizeType,
                                const std::string& photoAddress, int z) {
  UserPhotoSprite* photo = createMemberPhoto(memberNo, sizeType, photoAddress);
  if (!photo) return nullptr;
  photo->setPosition(photoPosition);
  parent.addChild(photo, z);
  return photo;
}
