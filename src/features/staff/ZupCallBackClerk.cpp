#include "src/features/staff/ZupCallBackClerk.h"

#include "src/data/Price.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/features/staff/dressing/DressPurchase.h"
#include "src/features/staff/dressing/UIClerkDressShop.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/guests/Guests.h"
#include "src/play/tellPlay.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

Clerk clerkIn(const Reply& row) {
  Clerk clerk;
  clerk.id = row.at(0).asInt();
  clerk.npc = row.at(1).asInt();
  clerk.name = row.at(2).asText();
  clerk.job = row.at(3).asInt();
  clerk.gender = row.at(4).asInt();
  clerk.license = row.at(5).at(0).asAmount();
  for (const Reply piece : row.at(6)) clerk.clothes.emplace_back(piece.at(0).asInt(), piece.at(1).asInt());
  clerk.isLimited = row.at(9).asInt() == 1;
  clerk.hiredUntil = row.at(10).asText();
  return clerk;
}

/// The staff screen follows the lists that this brings.
void createPeopleAgain() {
  GameScene* play = ZupUtility::getGameScene();
  if (play && !isVisitingFriend()) play->guests()->allUserCreate(false, 0);
}

/// A friend was hired. Nothing paid is nothing told.
void callBackHireStaff(const Reply& reply) {
  const Reply data = reply["data"];
  if (reply.isOkay() && data["cash"].asInt() > 0) applyTotals(data, {Total::cash});
}

const Replies replies({{"hirestaff", callBackHireStaff},
                       {"myclerk", ZupCallBackClerk::callBackClerkList},
                       {"myclothes", ZupCallBackClerkDressShop::callBackBeautyClerkDressList},
                       {"myclerkdp", ZupCallBackClerkDressShop::callBackBeautyClerkDressBuy},
                       {"myclerkhire", ZupCallBackEmployees::callBackEmployees},
                       {"myclerkjob", ZupCallBackEmployees::callBackClerkJobChange}});

}  // namespace

void ZupCallBackClerk::processForClerkList(const Reply& clerks) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || clerks.size() == 0) return;
  Shop::shown().clerks.clear();
  Shop::shown().idleClerks.clear();
  for (const Reply row : clerks) {
    const Clerk clerk = clerkIn(row);
    auto& list = clerk.job ? Shop::shown().clerks : Shop::shown().idleClerks;
    constexpr int master = -1;
    list.insert(clerk.npc == master ? list.begin() : list.end(), clerk);
  }
  CharacItemsInven::getInstance()->countWorn();
}

void ZupCallBackClerk::callBackClerkList(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!reply.ok() || !play) return;
  processForClerkList(reply["data"]);
  play->guests()->letEverybodyIn();
}

void ZupCallBackClerkDressShop::callBackBeautyClerkDressList(const Reply& reply) {
  if (!reply.ok()) return;
  for (const Reply piece : reply["data"])
    CharacItemsInven::getInstance()->set(piece.at(0).asInt(), piece.at(1).asInt(), piece.at(2).asAmount());
  CharacItemsInven::getInstance()->countWorn();
}

void ZupCallBackClerkDressShop::callBackBeautyClerkDressBuy(const Reply& reply) {
  DressPurchase::finish(reply.ok());
  if (reply.ok()) {
    if (const int garments = reply.echo().at(0).asAmount(); garments > 0)
      QuestBook::getInstance()->Change_Quest_Value(QuestKind::clothesBought, 0, garments);
    DecoPopPoint::UpdatePopularPoint();
  }
  tellScreen(&UIClerkDressShop::ResultBuyClothes, reply.ok());
}

void ZupCallBackEmployees::callBackEmployees(const Reply& reply) {
  if (!reply.ok()) return;
  const Reply echo = reply.echo();
  if (const Reply until = reply["data"].at(9); until.isText()) player().setSpecialDate(until.asText());
  Price{Money{echo.at(0).asInt()}, echo.at(1).asAmount()}.pay();
  createPeopleAgain();
  ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList();  // he has brought his own
}

void ZupCallBackEmployees::callBackClerkJobChange(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  if (reply.ok()) createPeopleAgain();
  play->guests()->scheduleStateBalloon();
  play->prompts()->schedulePlayerInfo();
}
