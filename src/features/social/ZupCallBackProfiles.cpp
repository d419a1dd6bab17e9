#include <algorithm>
#include <iterator>
#include <utility>

#include "engine/Director.h"
#include "engine/Texture.h"
#include "src/app/Places.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/social/PopupProfile.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/UIFriendShop.h"
#include "src/features/social/ZupCallBackSocial.h"
#include "src/features/social/cUIFriendRanking.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/tellPlay.h"
#include "src/ui/UserPhotoManager.h"

namespace {

ZMPManagerAndroid& platform() { return *ZMPManagerAndroid::getInstance(); }

/// Who asked for a profile.
enum Asker { start = 1, friendList = 2 };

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
             .lastVisit = data.at(8).asText()};
  for (size_t i = 0; i < profile.counts.size(); ++i) profile.counts[i] = data.at(9 + i).asInt();
}

bool isFriend(int64_t memberNo) {
  return cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(memberNo) != nullptr;
}

void showInFriendShop(UIFriendShop& shop, int64_t memberNo) {
  const bool isOwner = memberNo == player().shownMemberNo;
  if (memberNo == platform().getMemberNo()) PopupProfile::open(PopupProfile::own);
  else if (std::exchange(shop.isCareProfile, false)) {
    if (isFriend(memberNo)) shop.setFriendProfile(1, false);
    else shop.popupFriendProfile();
  } else if (!shop.isVisitorProfile && isOwner) shop.setFriendProfile(1, true);
  else if (shop.isVisitorProfile && isFriend(memberNo)) shop.setFriendProfile(1, false);
  else PopupProfile::open(PopupProfile::stranger);
}

void showAtHome(int asker, int64_t memberNo) {
  if (asker == friendList) PopupProfile::open(PopupProfile::own);
  else PopupProfile::open(isFriend(memberNo) ? PopupProfile::ofFriend : PopupProfile::stranger);
}

/// The picture he chose lies on the device already.
void useNewPhoto() {
  const std::string photo = std::string(userPhotoFolder) + "myPic.jpg";
  if (platform().m_picPath != photo) UserPhotoManager::getInstance()->removeCache(platform().getMemberNo());
  platform().setPicPath(photo);
  textures::remove(photo);  // the one before had the same name
  if (findScreen<UIFriendList>()) tellScreen(&UIFriendList::resetMyProfilePic, textures::load(photo));
}

const Replies replies({
    {"getuserprofile", ZupCallBackSocial::callBackGetUserProfile},
    {"saveuserprofile", ZupCallBackSocial::callBackSaveUserProfile},
    {"saveuserphoto", ZupCallBackSocial::callBackSaveUserPhoto},
    {"getranking", ZupCallBackSocial::callBackTotalRanking},
    {"getpirkostorycnt", ZupCallBackSocial::callBackGetPirkoStoryCnt},
    {"setpirkostorycnt", ZupCallBackSocial::callBackGetPirkoStoryCnt},
    {"exitgame", ZupCallBackSocial::callBackGameUnregisted},
    {"rejoingame", ZupCallBackSocial::callBackGameRejoingame},
});

}  // namespace

void ZupCallBackSocial::callBackGetUserProfile(const Reply& reply) {
  auto* shop = findScreen<UIFriendShop>();
  if (!reply.ok()) {
    // The next profile is asked for by somebody else.
    if (shop) shop->isGuestBookProfile = shop->isCareProfile = false;
    return;
  }
  const int asker = reply.echo().at(0).asInt();
  const Reply data = reply["data"];
  if (data.size() > 0) readProfile(data);
  const tUserProfile& profile = cFriendManager::GetInstance()->m_myProfile;
  if (asker == start) {
    if (data.size() == 0) return;
    platform().setPicPath(profile.picture);
    platform().setNickName(profile.nickname);
    return;
  }
  if (shop && std::exchange(shop->isGuestBookProfile, false)) return;
  if (data.size() == 0) return;
  if (ZupUtility::getGamePopupState() != UIFriendShop::sceneTag) showAtHome(asker, profile.memberNo);
  else if (shop) showInFriendShop(*shop, profile.memberNo);
}

void ZupCallBackSocial::callBackSaveUserProfile(const Reply& reply) {
  QuestBook& quests = *QuestBook::getInstance();
  if (reply.ok() && !platform().m_diaryMent.empty() && quests.IsLiveQuestKind(QuestKind::profileSaved))
    quests.Change_Quest_Value(QuestKind::profileSaved, 0, 1);
}

void ZupCallBackSocial::callBackSaveUserPhoto(const Reply& reply) {
  if (!reply.ok()) return;
  const bool isNew = reply.echo().at(0).asInt() == 0;
  if (isNew || findScreen<UIFriendList>()) useNewPhoto();
  if (GameScene* play = ZupUtility::getGameScene()) play->prompts()->SavePhotoState();
}

void ZupCallBackSocial::callBackTotalRanking(const Reply& reply) {
  const Reply places = reply["data"]["total"];
  if (!reply.ok() || !places.isList()) return;
  constexpr const char* keys[] = {"ranking", "acc_exp", "social_id", "nickname", "level", "gender", "photourl"};
  Rows ranking;
  for (const Reply place : places) {
    Row& row = ranking.emplace_back();
    for (size_t i = 0; i < std::min(place.size(), std::size(keys)); ++i) row[keys[i]] = place.at(i).asAnyText();
  }
  const Reply own = reply["data"]["myrank"];
  if (own.size() > 0)
    ranking.push_back({{"my_ranking", own.at(0).asAnyText()}, {"my_acc_exp", own.at(1).asAnyText()}});
  cUIFriendRanking::open(ranking);
}

void ZupCallBackSocial::callBackGetPirkoStoryCnt(const Reply& reply) {
  const Reply posts = reply["data"];
  if (!reply.ok() || posts.size() == 0) return;
  platform().m_pirStoryFlag = posts.at(0).asInt() != 0;
  platform().m_pirStoryCount = posts.at(1).asInt();
}

void ZupCallBackSocial::callBackGameUnregisted(const Reply& reply) {
  if (reply.ok()) director::end();
}

void ZupCallBackSocial::callBackGameRejoingame(const Reply& reply) {
  if (reply.ok()) ZupSendDataUser::callGameInit();
}
