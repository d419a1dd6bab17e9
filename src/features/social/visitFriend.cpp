#include "src/features/social/visitFriend.h"

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/social/profile/ZupSendDataProfile.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"

void visitShop(int64_t memberNo) {
  GameScene* play = ZupUtility::getGameScene();
  if (play && player().shownMemberNo != memberNo) play->visitShopOf(memberNo);
}

void goHome() {
  if (GameScene* play = ZupUtility::getGameScene()) play->visitShopOf(platform().getMemberNo());
}

void visitFriend(const tFriendInfo& person) {
  if (PlayState::current().popupState == inFront::levelUp) return;
  playEffect(ZupSoundManager::click);
  const bool isFriend = person.nKind != tFriendInfo::request && person.nKind != tFriendInfo::recommended;
  if (isFriend) visitShop(person.memberNo);
  else showProfile(person.memberNo);
}

void showProfile(int64_t memberNo) { ZupSendDataSocial::callGetUserProfile(memberNo, ZupSendDataSocial::forCard); }
