#include "engine/Texture.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/profile/PopupProfile.h"
#include "src/features/social/profile/ZupSendDataProfile.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/callIfOpen.h"
#include "src/ui/faces/UserPhotoManager.h"
#include "src/ui/messages/refusal.h"

namespace {

/// Stores the profile in `m_myProfile`. In spite of its name, it can be anybody's.
void readProfile(const Reply& data) {
  tUserProfile& profile = cFriendManager::GetInstance()->m_myProfile;
  profile = {.userId = data.at(0).asInt(),
             .memberNo = data.at(1).asInt64(),
             .nickname = data.at(2).asText(),
             .picture = data.at(3).asText(),
             .gender = data.at(5).asInt(),
             .age = data.at(4).asInt(),
             .greeting = data.at(6).asText(),
             .level = data.at(7).asInt(),
             .lastDayPlayed = data.at(8).asText()};
  constexpr size_t firstCountColumn = 9;
  for (size_t i = 0; i < profile.counts.size(); ++i) profile.counts[i] = data.at(firstCountColumn + i).asInt();
}

bool isCardOpen() {
  const GameScene* gameScene = ZupUtility::getGameScene();
  return gameScene && gameScene->childByTag<PopupProfile>(inFront::question);
}

void showCard(int64_t memberNo) {
  const bool isVisited = isVisitingFriend() && memberNo == player().shownOwnerMemberNo;
  const bool isFriend = cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(memberNo) != nullptr;
  if (memberNo == platform().getMemberNo()) PopupProfile::open(PopupProfile::own);
  // The owner of the visited shop always gets a friend's card, because only this card can show that the player is
  // already there.
  else PopupProfile::open(isVisited || isFriend ? PopupProfile::ofFriend : PopupProfile::stranger, isVisited);
}

/// Stores the photo that the player has just chosen as the player's profile photo.
void useNewPhoto() {
  const std::string photo = UserPhotoManager::getInstance()->saveOwnPhoto(platform().getMemberNo(), chosenPhotoPath);
  if (photo.empty()) return;
  platform().setPicPath(photo);
  // The picture is only loaded if the friend list is open.
  if (findScreen<UIFriendList>()) callIfOpen(&UIFriendList::resetMyProfilePic, textures::load(photo));
}

/// Shows the profile of a helper, who has cared for the furniture in a shop. CCareMng belongs to a lower layer, so it
/// can't do this itself. It finds the object below with FriendProfileOpener::current().
class CareProfileOpener final : public FriendProfileOpener {
  void getFriendProfile(int64_t memberNo) override {
    ZupSendDataSocial::callGetUserProfile(memberNo, ZupSendDataSocial::forOtherCard);
  }
} profileOpener;

}  // namespace

namespace ZupCallBackSocial {

void callBackGetUserProfile(const Reply& reply) {
  const int purpose = reply.echo().at(0).asInt();
  if (!reply.ok()) {
    if (purpose != ZupSendDataSocial::forStart) showRefusal("프로필을 불러오지 못했어요.");
    return;
  }
  const Reply data = reply["data"];
  // The player may have tapped two people in a row. The second profile is ignored while the first card is open,
  // because the card's buttons would otherwise act on the wrong person.
  if (data.size() == 0 || isCardOpen()) return;
  readProfile(data);
  const tUserProfile& profile = cFriendManager::GetInstance()->m_myProfile;
  if (purpose != ZupSendDataSocial::forStart) return showCard(profile.memberNo);
  platform().setPicPath(profile.picture);
  platform().setNickName(profile.nickname);
}

void callBackSaveUserProfile(const Reply& reply) {
  if (!reply.ok()) return showRefusal("프로필을 저장하지 못했어요.");
  // `m_diaryMent` is the greeting on the profile card.
  if (!platform().m_diaryMent.empty()) QuestBook::getInstance()->Change_Quest_Value(QuestKind::profileSaved, 0, 1);
}

void callBackSaveUserPhoto(const Reply& reply) {
  if (!reply.ok()) return showRefusal("사진을 저장하지 못했어요.");
  const bool isNew = reply.echo().at(0).asInt() == 0;  // see callSaveUserPhoto()
  if (isNew) useNewPhoto();
  // The player isn't asked for a photo again.
  if (GameScene* gameScene = ZupUtility::getGameScene()) gameScene->prompts()->SavePhotoState();
}

}  // namespace ZupCallBackSocial

namespace {

const ReplyHandlers handlers({{"getuserprofile", ZupCallBackSocial::callBackGetUserProfile, harmlessIfLost},
                              {"saveuserprofile", ZupCallBackSocial::callBackSaveUserProfile, harmlessIfLost},
                              {"saveuserphoto", ZupCallBackSocial::callBackSaveUserPhoto, harmlessIfLost}});

}  // namespace
