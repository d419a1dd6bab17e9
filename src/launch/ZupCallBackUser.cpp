#include "src/launch/ZupCallBackUser.h"

#include <cstdlib>

#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/serverTime.h"
#include "src/data/tables/Notices.h"
#include "src/data/wings.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/decorating/shopSave.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/features/licence/work/ZupSendDataStyleBook.h"
#include "src/features/options/ZupSendDataPush.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/profile/ZupSendDataProfile.h"
#include "src/features/social/socialMessages.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/launch/MenuScene.h"
#include "src/launch/ZupSendDataSignIn.h"
#include "src/launch/resumeGame.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/platform/cPatchManager.h"
#include "src/play/ActivitySave.h"
#include "src/play/GameScene.h"
#include "src/play/ZupSendDataShop.h"
#include "src/play/playMessages.h"
#include "src/play/shopReply.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/messages/refusal.h"
#include "src/world/map/ShopPictures.h"

namespace {

/// Stores what identifies the player and the session in later requests.
void applySession(const Reply& reply) {
  const Reply data = reply["data"];
  player().setSesskey(data["sesskey"].asText());
  player().setValueDB(reply["db"].asText());
  player().setUserID(data["user"].at(shopReply::owner::userId).asText());
  player().serverTime = reply["sdata"]["dttm"].asText();
  player().updateIsShowCashBack();                         // finds out whether cash is on sale today
  player().shownOwnerMemberNo = platform().getMemberNo();  // the player's own shop is shown first
  player().areStartupRequestsDue = player().isDailyBonusPending = true;

  // Earnings are stored on the device until they are saved. The first two settings encrypt them, the third says how
  // many are saved together.
  constexpr size_t settingCount = 3;
  const Reply saveSettings = data["sakey"];
  if (saveSettings.size() < settingCount) return;
  player().cipherKey = saveSettings.at(0).asText();
  player().cipherVector = saveSettings.at(1).asText();
  player().activity.gainsPerSave = saveSettings.at(2).asInt();
}

/// The number of beauty products for which all cabinets of the shop have room.
int countCabinetSpace() {
  int space = 0;
  for (const FurnitureRecord& piece : Shop::shown().furniturePieces)
    space += shopReply::productCapacity(piece.kind, piece.id);
  return space;
}

/// Whether the shop is dirty because nobody has played for a long time. This is also true for new players, although
/// they don't have to clean.
bool isShopDirty(const Reply& data) {
  const std::string lastVisit = data["last_dttm"].asText();
  const bool hasPlayed = data["user"].at(shopReply::owner::hasPlayed).asInt() != 0;
  return !hasPlayed || lastVisit.empty() || std::abs(ZupUtility::calcRemainTime(lastVisit)) > secondsUntilDirty;
}

/// `steps` are the numbers of the rewards for added and invited friends that the player already has.
void applyFriendRewards(const Reply& steps) {
  cFriendManager& friends = *cFriendManager::GetInstance();
  friends.m_bAddRewardTaken = {};
  friends.m_bInviteRewardTaken = {};
  for (const Reply step : steps) friends.markRewardTaken(step.asInt());
}

void applyCountsAndGifts(const Reply& data) {
  shopReply::applyCounts(data);
  shopReply::applyGuestBookNews(data);
  applyFriendRewards(data["friendreward"]);
  if (data["invitecnt"].size()) cFriendManager::GetInstance()->m_nInviteCnt = data["invitecnt"].at(0).asInt();
  if (const int64_t friendWithDelivery = data["reviveinfo"].at(0).asInt64(); friendWithDelivery > 0)
    player().friendWhoSavedDelivery = friendWithDelivery;
  player().setTrainingRequestsBought(data["orderexpand"].asInt());
  wings::loadEndTime();  // until when the clerks walk faster
}

/// Takes over whether the player has bought cash before, which decides about offers, and the page of an event, for
/// which the HUD has a button.
void applyOffers(const Reply& data) {
  player().earlierCashPurchases = data["buyflag"].asInt() > 0;
  // Requests the reward for a notice whose link the player has opened at the title.
  if (PlayState::current().noticeRewardKind) ZupSendDataUser::callCrossPromotion();
  if (const Reply eventPage = data["webeventinfo"]; eventPage.isList()) {
    player().setEventLink(eventPage.at(0).asText());
    player().setIsShowEventBtn(!player().getEventLink().empty());
  }
}

/// Takes over everything in the start-up reply, requests more data, and downloads the pictures of the player's shop.
void enterShop(GameScene& gameScene, const Reply& reply) {
  cPatchManager::GetInstance()->removeAllReserveDownload();
  ShopPictures::fetchDefaults();

  const Reply data = reply["data"];
  applySession(reply);
  ZupSendData::callPurchaseAgain();  // reports payments that the server hasn't accepted yet
  ZupSendDataSocial::requestFriends();
  ZupSendDataSocial::callGetAddedFriends();
  shopReply::applyMoneyAndLevel(data["user"]);
  player().setEXPinit(data["user"].at(shopReply::owner::experience).asAmount());
  // Services that the player reached in an earlier session aren't announced again.
  NewServiceDataManager::getInstance()->markReachedAsShown(player().getM_level(), player().getM_Exp());
  LevelUpManager::getInstance()->announceMissedLevels();
  shopReply::applyOwner(data["user"]);
  shopReply::applyLayout(data);
  shopSave::onShopReceived();
  player().maxBeautyProducts = countCabinetSpace();
  ZupSendDataUser::callGetServerTime();
  ZupSendData::callUInfo();  // requests data about the player
  player().isCleaningDue = isShopDirty(data);
  applyCountsAndGifts(data);
  if (PlayState::current().isNewUser) ZupCallBackUser::CallSeverAfterLoadResource();
  applyOffers(data);
  platform().SetSmartUserID();  // tells Java who plays
  shopReply::downloadShop(gameScene);
}

/// Requests the lists of licences, materials, clothes, part-time jobs and collected things that the player owns. Also
/// saves what the player has earned. The first time, this includes gains that an earlier run has left on the device.
void requestOwnedLists() {
  ZupSendDataLicense::callLicenseList();
  ZupSendDataUser::callSaveActivityToServer();
  ZupSendDataLicense::callRewardSetList();
  ZupSendDataLicenseMtrl::callLicenseMtrlList();
  ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList();
  constexpr int ownJobs = 1, noFriend = -1;
  ZupSendDataTraining::callDataMyTrainingList(ownJobs, noFriend);
  ZupSendDataSocial::callGetCollectItem();
}

const ReplyHandlers handlers({{"init", ZupCallBackUser::callBackGameInit, harmlessIfLost},
                              {"addaccount", ZupCallBackUser::callBackNewCharacMake, ZupSendDataUser::callGameInit},
                              {"rdate", ZupCallBackUser::callBackServerTime, harmlessIfLost,
                               ZupSendDataUser::callGetServerTime},
                              {"getguestid", ZupCallBackUser::callBackGetGuestSocialID, harmlessIfLost}});

}  // namespace

/// Handles the start-up reply.
void ZupCallBackUser::callBackGameInit(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  // The server's codes for a player who has no shop yet, has deleted his account, or has deleted it today
  constexpr int noShop = 5, hasLeft = 181, leftToday = 183;
  if (shopReply::hasShop(reply)) enterShop(*gameScene, reply);
  else if (reply.code() == noShop) shopReply::downloadForNewPlayer(*gameScene);
  else if (reply.code() == hasLeft)
    playMessages::showOverLoadingScreen(PopupXmlTwoButton::open(socialMessages::keepAccountQuestion));
  else if (reply.code() == leftToday)
    playMessages::showOverLoadingScreen(PopupXmlOneButton::open(socialMessages::tooEarlyToRejoin));
  else PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
}

/// Called when the account of a new player was created, or when that has failed.
void ZupCallBackUser::callBackNewCharacMake(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  if (reply.ok()) return ZupSendDataUser::callGameInit();
  if (reply.isInDoubt()) return;  // the reply was lost, and the game already asks whether the shop exists
  gameScene->downloadCompleteLoadResourceNewUser();
  showRefusal("캐릭터를 만들지 못했습니다.");
}

/// Sets the game's clock to the server's time.
void ZupCallBackUser::callBackServerTime(const Reply& reply) {
  // The totals come with the reply to a save, and a failed save would end the game. So they are only requested if the
  // server can be reached: isFromServer() is false if, for example, the login page of a Wi-Fi network has answered.
  if (reply.isFromServer() && player().activity.mustReplaceAllTotals) ZupSendDataUser::requestTotals();
  const std::string time = reply["data"].at(0).asText();
  // If the reply contains no time, a running clock continues. A new one starts with the time from the start-up reply.
  if (reply.ok() && !time.empty()) player().serverTime = time;
  else if (player().serverSeconds > 0) return;
  player().MakeTotalSec();
  player().CreateGameTimer();
}

/// Signs a new guest in with the number that the server has chosen.
void ZupCallBackUser::callBackGetGuestSocialID(const Reply& reply) {
  // If the server was slow, the number may have been requested twice. A second number would lead to another shop.
  if (platform().GetSocialGuestID() != ZMPManager::noGuest) return;
  MenuScene* title = ZupUtility::getMenuScene();
  const std::string id = reply["data"].at(0).asText();
  if (!reply.ok() || id.empty()) {
    if (title) title->showUiforDRX(MenuScene::eMENU_POPUP_NETWORK_ERROR);
    return;
  }
  platform().SetSocialGuestID(id);
  platform().signIn(id, /*isGuest=*/true);
  if (title) title->ShowUI(MenuScene::eMENU_UI_GUEST_LOGIN);  // this state has been waiting for the number
}

/// Called when the pictures of a shop have been downloaded. Requests the data that isn't loaded yet.
void ZupCallBackUser::CallSeverAfterLoadResource() {
  ZupSendDataStyleBook::callDataStyleBookWorkList();
  if (!std::exchange(player().areRequestsAfterDownloadDue, false)) return;
  QuestBook::getInstance()->request_quest_data();
  requestOwnedLists();
  ZupSendDataSocial::callGetUserProfile(platform().getMemberNo(), ZupSendDataSocial::forStart);
  ZupSendDataMagicBox::callGetMagicBox();
  ZupSendDataLicense::callBaseLicenseMaterial();
  ZupSendDataUser::callGetPushToken(player().userId());
  if (std::exchange(platform().m_cafeJoinPending, false)) ZupSendDataUser::callGiveCafeJoin();
}

/// Requests again what the player owns, except money and the furniture in the shop.
void ZupCallBackUser::requestPossessions() {
  ZupSendDataItem::callMyShopItem();
  requestOwnedLists();
  ZupSendDataClerk::callClerkList();
  ZupSendDataMagicBox::callGetMagicBox();
  ZupSendDataUser::callGetAutoTrashInfo();
}
