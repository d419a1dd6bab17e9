#include "src/app/FurnitureKind.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectManager.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

/// Updates friendship points (`nViral`). Each row contains a friend's user id and points.
void callBackViralUpdate(const Reply& reply) {
  if (!reply.isReturnOk()) return;
  for (const Reply row : reply["data"])
    if (const Friend person = cFriendManager::GetInstance()->GetFriendInfoByUserID(row.at(0).asInt()))
      person->nViral = row.at(1).asInt();
}

/// Not called at present, because the game doesn't send this request. "visit_term" says whether nobody has visited
/// the shop for a long time, and "dt" is the time of the last visit, YYMMDDhhmmss.
void callBackVisitTerm(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!reply.isReturnOk() || !gameScene) return;
  player().lastVisitTime = reply["data"]["dt"].asText();
  if (isVisitingFriend()) {
    const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
    if (!owner || !owner->bCanClean) return;
    owner->bCanClean = false;
    owner->lastVisitDt = reply["data"]["dt"].asInt64();  // the same digits, as a number
  }
  gameScene->startCleaning();
  if (gameScene->cleaningController())
    gameScene->cleaningController()->MakeAllTrashWithTime(reply["data"]["visit_term"].asInt64());
}

}  // namespace

namespace ZupCallBackItem {

/// Drops the gold that a stand has earned, and begins its next sale. The reply contains the stand's key, the gold,
/// and the length of the next sale in seconds.
void callBackResetCabinet(const Reply& reply) {
  const Reply data = reply["data"];
  Furniture* stand = CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(data.at(0).asInt());
  if (!reply.ok() || !stand || stand->getKind() != furniture::salesStand)
    return CIconFurnitureStandMng::sharedMng()->onPayoutRefused();
  EffectManager::dropReward(Reward::gold, static_cast<int>(data.at(1).asInt64()), stand->picturePosition());
  stand->setTimeForDB(data.at(2).asInt64());  // the seconds until the next sale ends
  CIconFurnitureStandMng::sharedMng()->createIconFurnitureStand(*stand);
}

}  // namespace ZupCallBackItem

namespace ZupCallBackSocial {

/// Called when the player has cleaned a friend's shop. The reply contains the gained friendship points, the gained
/// "friend value", which the game stores but doesn't use, and the date.
void callBackAllCleanFriendShop(const Reply& reply) {
  const Reply gain = reply["data"];
  // getfinitCallBackUser() returns the owner of the shop that was loaded last.
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(player().getfinitCallBackUser());
  if (!reply.ok() || gain.size() == 0 || !owner) return;
  owner->nViral += gain.at(0).asAmount();
  owner->nFriendValue += gain.at(1).asAmount();
  owner->bCanClean = false;
  owner->strVisitDate = gain.at(2).asText();
}

}  // namespace ZupCallBackSocial

namespace {

/// The reply to "resetcabinet" must contain at least the stand's key and its gold.
constexpr size_t elementsNeeded = 2;
const ReplyHandlers handlers({
    {"resetcabinet", ZupCallBackItem::callBackResetCabinet, elementsNeeded},
    {"fallclean", ZupCallBackSocial::callBackAllCleanFriendShop, harmlessIfLost},
    {"addlikerate", callBackViralUpdate, harmlessIfLost},
    {"visitterm", callBackVisitTerm, harmlessIfLost},
});

}  // namespace
