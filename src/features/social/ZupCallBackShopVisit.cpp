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
#include "src/ui/messages/MessageKind.h"
#include "src/ui/messages/PopupManager.h"

namespace {

namespace owner = shopReply::owner;

/// Whether the shop in a reply is the player's own. Only the reply can tell, because the player may already be on the
/// way to the next shop when it comes.
bool isPlayersShop(const Reply& user) { return user.at(owner::userId).asInt() == player().userId(); }

void processForFriendInitUser(const Reply& user) {
  player().setfinitCallBackUser(user.at(owner::userId).asInt());
  player().shownUserId = user.at(owner::userId).asText();
  shopReply::takeOwner(user);
  player().friendLevel = user.at(owner::level).asInt();
  if (!isPlayersShop(user)) return;
  shopReply::takeMoneyAndLevel(user);
  applyListedTotals(user, {Total::experience}, owner::experience);
}

/// Replaces the clerks, their work and their licences with those of the new shop.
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

void showOwnShop(GameScene& play) {
  ZupCallBackLicense::ownLicencesRestored();
  play.setGamePopupState(inFront::shop);
  ZupSendDataSocial::callGetCollectItem();  // visits may have brought more than the replies said
  ZupSendDataTraining::callDataMyTrainingList(1, -1);
}

void showFriendShop(GameScene& play) {
  play.setGamePopupState(UIFriendShop::sceneTag);
  play.addChild(new UIFriendShop, stageOrder::screens, UIFriendShop::sceneTag);
  PlayState::current().isJobOfferDue = true;
}

bool hasOwnShopFailed = false;
const ClearAtSignOut atSignOut([] { hasOwnShopFailed = false; });

/// Called when a shop can't be loaded. The previous shop is already gone, so the player is led to the own shop. If
/// that fails twice although the server answers, the game ends with a message.
void offerOwnShop() {
  const bool isOwnShop = player().shownMemberNo == platform().getMemberNo();
  const bool mustEndGame = isOwnShop && QJCurl::isServerAnswering && std::exchange(hasOwnShopFailed, true);
  if (mustEndGame) return PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  const char* message = isOwnShop ? "아직 연결되지 않았습니다.\n내 샵을 다시 불러옵니다." : "";
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::shopClosed, message);
}

/// Loads the player's own shop, even if the player was on the way to another one.
void loadOwnShop() {
  PlayState::current().isVisitingFriend = false;
  player().shownMemberNo = platform().getMemberNo();
  ZupSendDataUser::callFriendInit();
}

/// Shown if a shop can't be loaded. OK leads to the player's own shop.
const Messages messages({{.kind = PopupManager::shopClosed,
                          .message = "샵을 불러올 수 없습니다.\n내 샵으로 돌아갑니다.",
                          .onOk = loadOwnShop,
                          .endsLoading = true}});

const Replies replies({{"finit", ZupCallBackUser::callBackFriendInit, harmless}});

}  // namespace

void ZupCallBackUser::callBackFriendInit(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  if (!shopReply::hasShop(reply)) return offerOwnShop();
  const Reply data = reply["data"];
  const bool isOwn = isPlayersShop(data["user"]);
  PlayState::current().isVisitingFriend = !isOwn;
  processForFriendInitUser(data["user"]);
  shopReply::takeLayout(data);
  if (isOwn) shopSave::shopReceived();
  replaceStaff(data);
  shopReply::takeCounts(data);
  if (isOwn) shopReply::takeGuestBook(data);
  play->removeChildByTag(UIFriendShop::sceneTag);
  if (isOwn) showOwnShop(*play);
  else showFriendShop(*play);
  shopReply::downloadShop(*play);
  hasOwnShopFailed = false;  // only now, because reading the reply may fail
}
