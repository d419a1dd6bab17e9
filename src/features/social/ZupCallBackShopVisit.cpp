#include "src/features/social/ZupCallBackShopVisit.h"

#include <utility>

#include "src/app/PerPlayer.h"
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

/// An answer may come when the player is on his way to another shop already: it says itself whose shop it is.
bool isPlayer(const Reply& user) { return user.at(owner::userId).asInt() == player().userId(); }

void processForFriendInitUser(const Reply& user) {
  player().setfinitCallBackUser(user.at(owner::userId).asInt());
  player().shownUserId = user.at(owner::userId).asText();
  shopReply::takeOwner(user);
  player().friendLevel = user.at(owner::level).asInt();
  if (!isPlayer(user)) return;
  shopReply::takePossessions(user);
  applyListedTotals(user, {Total::experience}, owner::experience);
}

/// The clerks, their work and what they can do, in place of those of the shop before.
void takeStaff(const Reply& data) {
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

void showHome(GameScene& play) {
  ZupCallBackLicense::ownListHasComeHome();
  play.setGamePopupState(inFront::shop);
  ZupSendDataSocial::callGetCollectItem();  // friends' shops bring more than the visit's answer tells
  ZupSendDataTraining::callDataMyTrainingList(1, -1);
}

void showFriendShop(GameScene& play) {
  play.setGamePopupState(UIFriendShop::sceneTag);
  play.addChild(new UIFriendShop, stageOrder::screens, UIFriendShop::sceneTag);
  PlayState::current().partTimeCheck = true;
}

bool wasHomeClosed = false;
const PerPlayer closedHomes([] { wasHomeClosed = false; });

/// The shop before is gone: there has to be another one. His own is tried twice, and for as long as the server fails.
void offerWayOut() {
  const bool isHome = player().shownMemberNo == platform().getMemberNo();
  const bool isHopeless = isHome && QJCurl::isAnswering && std::exchange(wasHomeClosed, true);
  if (isHopeless) return PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  const char* again = isHome ? "아직 연결되지 않았습니다.\n내 샵을 다시 불러옵니다." : "";
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::shopClosed, again);
}

/// A shop, or the way to it, is closed.
const Messages messages({{.kind = PopupManager::shopClosed,
                          .message = "샵을 불러올 수 없습니다.\n내 샵으로 돌아갑니다.",
                          .onOk = ZupCallBackUser::loadOwnShop,
                          .endsLoading = true}});

const Replies replies({{"finit", ZupCallBackUser::callBackFriendInit, harmless}});

}  // namespace

void ZupCallBackUser::callBackFriendInit(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  if (!shopReply::hasShop(reply)) return offerWayOut();
  const Reply data = reply["data"];
  const bool isOwn = isPlayer(data["user"]);
  PlayState::current().isVisitingFriend = !isOwn;
  processForFriendInitUser(data["user"]);
  shopReply::takeLayout(data);
  if (isOwn) shopSave::shopIsTold();
  takeStaff(data);
  shopReply::takeCounts(data);
  if (isOwn) shopReply::takeGuestBook(data);
  play->removeChildByTag(UIFriendShop::sceneTag);
  if (isOwn) showHome(*play);
  else showFriendShop(*play);
  shopReply::openShop(*play);
  wasHomeClosed = false;  // now that all of it could be read
}

void ZupCallBackUser::loadOwnShop() {
  PlayState::current().isVisitingFriend = false;
  player().shownMemberNo = platform().getMemberNo();
  ZupSendDataUser::callFriendInit();
}
