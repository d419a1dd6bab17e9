#include "src/features/social/visitFriend.h"

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/social/profile/ZupSendDataProfile.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"

void visitShop(int64_t memberNo) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (gameScene && player().shownOwnerMemberNo != memberNo) gameScene->visitShopOf(memberNo);
}

void goHome() {
  if (GameScene* gameScene = ZupUtility::getGameScene()) gameScene->visitShopOf(platform().getMemberNo());
}

void visitFriend(const tFriendInfo& person) {
  // While the game announces a new level, taps on people are ignored.
  if (PlayState::current().screenInFront == inFront::levelUp) return;
  playEffect(ZupSoundManager::click);
  if (person.nKind == tFriendInfo::gameFriend) visitShop(person.memberNo);
  else showProfile(person.memberNo);
}

void showProfile(int64_t memberNo) {
  ZupSendDataSocial::callGetUserProfile(memberNo, ZupSendDataSocial::forOtherCard);
}
