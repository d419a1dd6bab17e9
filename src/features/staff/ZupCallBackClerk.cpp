#include "src/features/staff/ZupCallBackClerk.h"

#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/people/ShopPeople.h"
#include "src/world/people/DecoPopPoint.h"
#include "src/world/people/GCharacter.h"

namespace {

/// The values of a row: [id, id in the table of clerks for hire, name, job, gender, [licence, ...], clothes, -, -, 1
/// if the clerk only stays for some days, when the clerk leaves]. The game doesn't use the values that a dash stands
/// for.
Clerk readClerk(const Reply& row) {
  Clerk clerk;
  clerk.id = row.at(0).asInt();
  clerk.npcId = row.at(1).asInt();
  clerk.name = row.at(2).asText();
  clerk.job = row.at(3).asInt();
  clerk.gender = row.at(4).asInt();
  clerk.license = row.at(5).at(0).asAmount();  // a licence's number; asAmount() returns 0 if there is none
  for (const Reply piece : row.at(6)) clerk.clothes.emplace_back(piece.at(0).asInt(), piece.at(1).asInt());
  clerk.isTemporary = row.at(9).asInt() == 1;
  clerk.hiredUntil = row.at(10).asText();
  return clerk;
}

// The game can't go on without the clerks, so callClerkList() is called again until the server accepts the request.
const ReplyHandlers handlers({{"myclerk", ZupCallBackClerk::callBackClerkList, harmlessIfLost,
                               ZupSendDataClerk::callClerkList}});

}  // namespace

void ZupCallBackClerk::processForClerkList(const Reply& clerks) {
  if (!ZupUtility::getGameScene()) return;
  Shop& shop = Shop::shown();
  shop.areClerksLoaded = true;     // even if the list is unusable, because screens wait for this
  if (clerks.size() == 0) return;  // every shop has a clerk, so an empty list is an error
  shop.clerks.clear();
  shop.idleClerks.clear();
  for (const Reply row : clerks) {
    const Clerk clerk = readClerk(row);
    auto& list = clerk.job ? shop.clerks : shop.idleClerks;
    // The shop master, whose `npcId` is `nobody`, comes first.
    list.insert(clerk.npcId == GCharacter::nobody ? list.begin() : list.end(), clerk);
  }
  CharacItemsInven::getInstance()->updateWornCounts();
}

void ZupCallBackClerk::callBackClerkList(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!reply.ok() || !gameScene || isVisitingFriend()) return;
  processForClerkList(ZupCallBack::dataListOf(reply));
  // The shop master always works here. If the server's list doesn't contain the shop master, the game adds one.
  Shop& shop = Shop::shown();
  if (!shop.findClerk(GCharacter::nobody))
    shop.clerks.insert(shop.clerks.begin(), ShopPeople::createShopMaster(player().gender));
  // Updates the shop's popularity. letEverybodyIn() also does this, but not while the player is furnishing the shop.
  DecoPopPoint::UpdatePopularPoint();
  gameScene->shopPeople()->letEverybodyIn();
}
