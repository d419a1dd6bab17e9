#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/guests/Guests.h"
#include "src/play/tellPlay.h"

namespace {

/// The staff screen follows the lists that this brings.
void createPeopleAgain() {
  GameScene* play = ZupUtility::getGameScene();
  if (play && !isVisitingFriend()) play->guests()->allUserCreate(false, 0);
}

/// A friend was hired. Nothing paid is nothing told.
void callBackHireStaff(const Reply& reply) {
  const Reply data = reply["data"];
  if (reply.isOkay() && data["cash"].asAnyInt() > 0) applyTotals(data, {Total::cash});
}

}  // namespace

namespace ZupCallBackEmployees {

void callBackEmployees(const Reply& reply) {
  if (!reply.ok()) return;
  const Reply echo = reply.echo();
  if (const Reply until = reply["data"].at(9); until.isText()) player().setSpecialDate(until.asText());
  Price{Money{echo.at(0).asInt()}, echo.at(1).asAmount()}.pay();
  createPeopleAgain();
  ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList();  // he has brought his own
}

void callBackClerkJobChange(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  if (reply.ok()) createPeopleAgain();
  play->guests()->scheduleStateBalloon();
  play->prompts()->schedulePlayerInfo();
}

}  // namespace ZupCallBackEmployees

namespace {

const Replies replies({{"hirestaff", callBackHireStaff},
                       {"myclerkhire", ZupCallBackEmployees::callBackEmployees},
                       {"myclerkjob", ZupCallBackEmployees::callBackClerkJobChange}});

}  // namespace
