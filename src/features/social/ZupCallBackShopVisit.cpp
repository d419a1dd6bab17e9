#include "src/features/social/ZupCallBackShopVisit.h"

#include <utility>

#include "src/app/ClearAtSignOut.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/applyTotals.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/features/decorating/shopSave.h"
#include "src/features/licence/learning/ZupCallBackLicense.h"
#include "src/features/licence/work/ZupCallBackStyleBook.h"
#include "src/features/social/UIFriendShop.h"
#include "src/features/staff/ZupCallBackClerk.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/net/QJCurl.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/shopReply.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"

namespace {

namespace owner = shopReply::owner;  // the columns of the shop's owner in the reply

/// Whether the shop in a reply is the player's own. The game's own data can't tell, because the player may already
/// have left for another shop when the reply comes.
bool isPlayersShop(const Reply& user) { return user.at(owner::userId).asInt() == player().userId(); }

/// Stores what the reply says about the owner of the shop.
void processForFriendInitUser(const Reply& user) {
  player().setfinitCallBackUser(user.at(owner::userId).asInt());  // the owner of the shop that was loaded last
  player().shownOwnerUserId = user.at(owner::userId).asText();
  shopReply::applyOwner(user);
  player().shownFriendLevel = user.at(owner::level).asInt();
  if (!isPlayersShop(user)) return;
  shopReply::applyMoneyAndLevel(user);
  applyListedTotals(user, {Total::experience}, owner::experience);
}

void replaceStaff(const Reply& data) {
  Shop::shown().clerks.clear();
  Shop::shown().idleClerks.clear();
  ZupCallBackClerk::processForClerkList(data["clerk"]);
  WorkInven::getInstance()->clearListWork();
  WorkInven::getInstance()->m_bListLoaded = false;
  ZupCallBackStyleBook::processForStyleBookWorkListNew(data["clerkwork"]);
  LicenseInven::getInstance()->clearListLicense();
  TrainingInven::getInstance()->clearListFriendTraining();
  ZupCallBackLicense::processForLicenseList(data["license"]);
}

void showOwnShop(GameScene& gameScene) {
  ZupCallBackLicense::onOwnLicencesRestored();
  gameScene.setGamePopupState(inFront::shop);
  // Visits also bring things for the collections, but the replies don't name them all. So the game asks for them now.
  ZupSendDataSocial::callGetCollectItem();
  ZupSendDataTraining::callDataMyTrainingList(ZupSendDataTraining::ownJobs, ZupSendDataTraining::noFriend);
}

void showFriendShop(GameScene& gameScene) {
  gameScene.setGamePopupState(UIFriendShop::screenState);
  gameScene.addChild(new UIFriendShop, stageOrder::screens, UIFriendShop::screenState);
  // A balloon over the shop master, the clerk who stands for the owner, will show whether there is a part-time job.
  PlayState::current().isJobOfferDue = true;
}

bool hasOwnShopFailed = false;
const ClearAtSignOut atSignOut([] { hasOwnShopFailed = false; });

/// Called when a shop can't be loaded. The previous shop is already gone, so a message leads to the player's own
/// shop. If that shop can't be loaded twice in a row although the server answers, the game ends with a message.
void offerOwnShop() {
  const bool isOwnShop = player().shownOwnerMemberNo == platform().getMemberNo();
  const bool mustEndGame = isOwnShop && QJCurl::isServerAnswering && std::exchange(hasOwnShopFailed, true);
  if (mustEndGame) return PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  // If `message` is empty, the text in `messages` below is shown.
  const char* message = isOwnShop ? "아직 연결되지 않았습니다.\n내 샵을 다시 불러옵니다." : "";
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::friendShopUnavailable, message);
}

/// Loads the player's own shop, even if the player was on the way to another one.
void loadOwnShop() {
  PlayState::current().isVisitingFriend = false;
  player().shownOwnerMemberNo = platform().getMemberNo();  // says which shop callFriendInit() requests
  ZupSendDataUser::callFriendInit();
}

const NumberedMessages messages({{.kind = PopupManager::friendShopUnavailable,
                                  .message = "샵을 불러올 수 없습니다.\n내 샵으로 돌아갑니다.",
                                  .onOk = loadOwnShop,
                                  .endsLoading = true}});

const ReplyHandlers handlers({{"finit", ZupCallBackUser::callBackFriendInit, harmlessIfLost}});

}  // namespace

void ZupCallBackUser::callBackFriendInit(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  if (!shopReply::hasShop(reply)) return offerOwnShop();
  const Reply data = reply["data"];
  const bool isOwn = isPlayersShop(data["user"]);
  PlayState::current().isVisitingFriend = !isOwn;
  processForFriendInitUser(data["user"]);
  shopReply::applyLayout(data);
  if (isOwn) shopSave::onShopReceived();
  replaceStaff(data);
  shopReply::applyCounts(data);
  if (isOwn) shopReply::applyGuestBookNews(data);
  gameScene->removeChildByTag(UIFriendShop::screenState);
  if (isOwn) showOwnShop(*gameScene);
  else showFriendShop(*gameScene);
  shopReply::downloadShop(*gameScene);
  hasOwnShopFailed = false;  // only here, because a damaged reply throws an exception in the lines above
}
