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

/// Reads a clerk from a row of the reply.
Clerk readClerk(const Reply& row) {
  Clerk clerk;
  clerk.id = row.at(0).asInt();
  clerk.npc = row.at(1).asInt();
  clerk.name = row.at(2).asText();
  clerk.job = row.at(3).asInt();
  clerk.gender = row.at(4).asInt();
  clerk.license = row.at(5).at(0).asAmount();
  for (const Reply piece : row.at(6)) clerk.clothes.emplace_back(piece.at(0).asInt(), piece.at(1).asInt());
  clerk.isTemporary = row.at(9).asInt() == 1;
  clerk.hiredUntil = row.at(10).asText();
  return clerk;
}

const Replies replies({{"myclerk", ZupCallBackClerk::callBackClerkList, harmless, ZupSendDataClerk::callClerkList}});

}  // namespace

/// Replaces the clerks of the shop that is shown.
void ZupCallBackClerk::processForClerkList(const Reply& clerks) {
  if (!ZupUtility::getGameScene()) return;
  Shop& shop = Shop::shown();
  shop.areClerksLoaded = true;
  if (clerks.size() == 0) return;
  shop.clerks.clear();
  shop.idleClerks.clear();
  for (const Reply row : clerks) {
    const Clerk clerk = readClerk(row);
    auto& list = clerk.job ? shop.clerks : shop.idleClerks;
    // `nobody` stands for the shop master, who comes first.
    list.insert(clerk.npc == GCharacter::nobody ? list.begin() : list.end(), clerk);
  }
  CharacItemsInven::getInstance()->updateWornCounts();
}

void ZupCallBackClerk::callBackClerkList(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!reply.ok() || !gameScene || isVisitingFriend()) return;
  processForClerkList(ZupCallBack::dataListOf(reply));
  // The shop master always works here, even if the server's list doesn't contain him.
  Shop& shop = Shop::shown();
  if (!shop.findClerk(GCharacter::nobody))
    shop.clerks.insert(shop.clerks.begin(), ShopPeople::createShopMaster(player().gender));
  DecoPopPoint::UpdatePopularPoint();  // letEverybodyIn() doesn't do this while the shop is being furnished
  gameScene->shopPeople()->letEverybodyIn();
}
