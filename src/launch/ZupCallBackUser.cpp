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
#include "src/net/Refused.h"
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
  player().lastDayInShop = player().getM_sYYMMDD();        // the next day may begin before the shop is open
  player().updateIsShowCashBack();                         // finds out whether cash is on sale today
  player().shownOwnerMemberNo = platform().getMemberNo();  // the player's own shop is shown first
  player().areStartupRequestsDue = player().isDailyBonusRequestDue = true;

  // What the player earns is first stored on the device, and later sent to the server. The server has sent three
  // settings for this: two for encrypting the stored earnings, and the number of earnings that are sent together.
  constexpr size_t settingCount = 3;
  const Reply saveSettings = data["sakey"];
  if (saveSettings.size() < settingCount) return;
  player().cipherKey = saveSettings.at(0).asText();
  player().cipherVector = saveSettings.at(1).asText();
  player().activity.gainsPerSave = saveSettings.at(2).asInt();
}

/// Returns how many beauty products all cabinets of the shop can hold together.
int countCabinetSpace() {
  int space = 0;
  for (const FurnitureRecord& piece : Shop::shown().furniturePieces)
    space += shopReply::productCapacity(piece.kind, piece.type);
  return space;
}

/// Whether the shop is dirty because the player was away for a long time. It is also true for new players, but
/// they don't have to clean.
bool isShopDirty(const Reply& data) {
  const std::string lastVisit = data["last_dttm"].asText();
  const bool hasPlayed = data["user"].at(shopReply::owner::hasPlayed).asInt() != 0;
  return !hasPlayed || lastVisit.empty() || std::abs(ZupUtility::calcRemainTime(lastVisit)) > secondsUntilDirty;
}

/// Takes over which rewards for adding and inviting friends the player already has. `takenRewards` lists their
/// numbers.
void applyFriendRewards(const Reply& takenRewards) {
  cFriendManager& friends = *cFriendManager::GetInstance();
  friends.m_bAddRewardTaken = {};
  friends.m_bInviteRewardTaken = {};
  for (const Reply reward : takenRewards) friends.markRewardTaken(reward.asInt());
}

void applySocialDataAndWings(const Reply& data) {
  shopReply::applyCounts(data);
  shopReply::applyGuestBookNews(data);
  applyFriendRewards(data["friendreward"]);
  if (data["invitecnt"].size()) cFriendManager::GetInstance()->m_nInviteCnt = data["invitecnt"].at(0).asInt();
  // A friend may have saved a delivery of beauty products that the player didn't collect in time.
  if (const int64_t friendNumber = data["reviveinfo"].at(0).asInt64(); friendNumber > 0)
    player().deliverySaverMemberNo = friendNumber;
  player().setTrainingRequestsBought(data["orderexpand"].asInt());
  wings::loadEndTime();  // with wings, the clerks walk faster until that time
}

/// Takes over whether the player has bought cash before, because some offers are only for the first purchase. Also
/// takes over the web page of the current event, which a button in the HUD opens.
void applyOffers(const Reply& data) {
  // This is 1 already if the server hasn't accepted a purchase yet. Otherwise it was -1 until now, for unknown.
  if (player().earlierPurchaseState != 1) player().earlierPurchaseState = data["buyflag"].asInt() > 0;
  // If the player has opened the link of a notice on the title screen, this requests the notice's own reward.
  if (PlayState::current().noticeRewardKind) ZupSendDataUser::callCrossPromotion();
  if (const Reply eventPage = data["webeventinfo"]; eventPage.isList()) {
    player().setEventLink(eventPage.at(0).asText());
    player().setIsShowEventBtn(!player().getEventLink().empty());
  }
}

/// Takes over everything in the start-up reply, requests more data, and downloads the pictures of the player's shop.
void enterShop(GameScene& gameScene, const Reply& reply) {
  cPatchManager::GetInstance()->removeAllReserveDownload();
  ShopPictures::addDefaultsToDownloads();

  const Reply data = reply["data"];
  applySession(reply);
  ZupSendData::resendPurchaseReports();
  ZupSendDataSocial::requestFriendList();
  ZupSendDataSocial::callGetAddedFriends();
  shopReply::applyMoneyAndLevel(data["user"]);
  player().setEXPinit(data["user"].at(shopReply::owner::experience).asAmount());
  // The player already knows the services that became available in an earlier session, so they aren't announced.
  NewServiceDataManager::getInstance()->markReachedAsShown(player().getM_level(), player().getM_Exp());
  LevelUpManager::getInstance()->announceMissedLevels();  // levels that were reached earlier, but not announced
  shopReply::applyOwner(data["user"]);
  shopReply::applyLayout(data);
  shopSave::onShopReceived();  // restores changes that the server hasn't saved yet
  player().maxBeautyProducts = countCabinetSpace();
  ZupSendDataUser::callGetServerTime();
  ZupSendData::callUInfo();  // requests what this reply doesn't contain, such as the player's wings
  player().isCleaningDue = isShopDirty(data);
  applySocialDataAndWings(data);
  // A new player's pictures were already downloaded before the shop was created.
  if (PlayState::current().isNewUser) ZupCallBackUser::CallSeverAfterLoadResource();
  applyOffers(data);
  platform().SetSmartUserID();  // tells Java who plays
  shopReply::downloadShop(gameScene);
}

/// Requests lists of what the player owns, and sends the latest earnings to the server. The first call also sends
/// those that an earlier run of the game has left on the device.
void requestOwnedLists() {
  ZupSendDataLicense::callLicenseList();
  ZupSendDataUser::callSaveActivityToServer();
  ZupSendDataLicense::callRewardSetList();
  ZupSendDataLicenseMtrl::callLicenseMtrlList();
  ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList();
  ZupSendDataTraining::callDataMyTrainingList(ZupSendDataTraining::ownJobs, ZupSendDataTraining::noFriend);
  ZupSendDataSocial::callGetCollectItem();
}

const ReplyHandlers handlers({{"init", ZupCallBackUser::callBackGameInit, harmlessIfLost},
                              {"addaccount", ZupCallBackUser::callBackNewCharacMake, ZupSendDataUser::callGameInit},
                              {"rdate", ZupCallBackUser::callBackServerTime, harmlessIfLost,
                               ZupSendDataUser::callGetServerTime},
                              {"getguestid", ZupCallBackUser::callBackGetGuestSocialID, harmlessIfLost}});

}  // namespace

void ZupCallBackUser::callBackGameInit(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  // The server's codes for a player who has no shop yet, has deleted the account, or has deleted it only today
  constexpr int noShop = 5, hasLeft = 181, leftToday = 183;
  if (shopReply::hasShop(reply)) enterShop(*gameScene, reply);
  else if (reply.code() == noShop) shopReply::downloadForNewPlayer(*gameScene);
  else if (reply.code() == hasLeft)
    playMessages::showOverLoadingScreen(PopupXmlTwoButton::open(socialMessages::keepAccountQuestion));
  else if (reply.code() == leftToday)
    playMessages::showOverLoadingScreen(PopupXmlOneButton::open(socialMessages::tooEarlyToRejoin));
  else if (reply.code() == refused::maintenance) playMessages::showFinalMessage("점검 중 입니다.");
  else PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
}

void ZupCallBackUser::callBackNewCharacMake(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  if (reply.ok()) return ZupSendDataUser::callGameInit();
  if (reply.isInDoubt()) return;  // the game asks next whether the shop exists
  gameScene->downloadCompleteLoadResourceNewUser();
  showRefusal("캐릭터를 만들지 못했습니다.");
}

void ZupCallBackUser::callBackServerTime(const Reply& reply) {
  // An unreadable reply to the request for the totals ends the game. So it is only sent if this reply has really come
  // from the server, and not, for example, from the login page of a Wi-Fi network.
  if (reply.isFromServer() && player().activity.mustReplaceAllTotals) ZupSendDataUser::requestTotals();
  const std::string time = reply["data"].at(0).asText();
  // If the reply contains no time, a running clock simply continues. A clock that isn't running yet starts with the
  // time from the start-up reply.
  if (reply.ok() && !time.empty()) player().serverTime = time;
  else if (player().serverSeconds > 0) return;
  player().MakeTotalSec();
  player().CreateGameTimer();
}

void ZupCallBackUser::callBackGetGuestSocialID(const Reply& reply) {
  // If the server was slow, the game may have requested an id twice. A second id would lead to another, empty shop.
  if (platform().GetSocialGuestID() != ZMPManager::noGuest) return;
  MenuScene* title = ZupUtility::getMenuScene();
  const std::string id = reply["data"].at(0).asText();
  if (!reply.ok() || id.empty()) {
    if (title) title->showUiforDRX(MenuScene::eMENU_POPUP_NETWORK_ERROR);
    return;
  }
  platform().SetSocialGuestID(id);
  platform().signIn(id, /*isGuest=*/true);
  if (title) title->ShowUI(MenuScene::eMENU_UI_GUEST_LOGIN);  // continues the login as a guest
}

void ZupCallBackUser::CallSeverAfterLoadResource() {
  ZupSendDataStyleBook::callDataStyleBookWorkList();
  if (!std::exchange(player().areRequestsAfterDownloadDue, false)) return;  // true only for the first call
  QuestBook::getInstance()->request_quest_data();
  requestOwnedLists();
  ZupSendDataSocial::callGetUserProfile(platform().getMemberNo(), ZupSendDataSocial::forStart);
  ZupSendDataMagicBox::callGetMagicBox();
  ZupSendDataLicense::callBaseLicenseMaterial();
  ZupSendDataUser::callGetPushToken(player().userId());
  // There is a reward for opening the link of any notice. Some notices have a second reward, which applyOffers()
  // requests.
  if (std::exchange(platform().m_cafeJoinPending, false)) ZupSendDataUser::callGiveCafeJoin();
}

void ZupCallBackUser::requestPossessions() {
  ZupSendDataItem::callMyShopItem();
  requestOwnedLists();
  ZupSendDataClerk::callClerkList();
  ZupSendDataMagicBox::callGetMagicBox();
  ZupSendDataUser::callGetAutoTrashInfo();
}
