#include <algorithm>

#include "src/data/Price.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/applyTotals.h"
#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/people/ShopPeople.h"
#include "src/ui/messages/refusal.h"
#include "src/world/people/People.h"

namespace {

/// Requests the clerks again, and lets everybody come into the shop anew. The staff screen then updates itself.
void reloadPeople() {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (gameScene && !isVisitingFriend()) gameScene->shopPeople()->allUserCreate();
}

void showJobChangeRefused(int clerkId, int refusedJob) {
  const bool isIdle = std::ranges::count(Shop::shown().idleClerks, clerkId, &Clerk::id) > 0;
  showRefusal(refusedJob == people::noJob ? "점원을 해고하지 못했어요."
              : isIdle                    ? "점원을 고용하지 못했어요."
                                          : "점원의 직책을 바꾸지 못했어요.");
}

/// The reply to ZupSendData::callHireStaff(), which no part of the game uses.
void callBackHireStaff(const Reply& reply) {
  const Reply data = reply["data"];
  if (reply.isReturnOk() && data["cash"].asInt() > 0) applyTotals(data, {Total::cash});
}

}  // namespace

namespace ZupCallBackEmployees {

/// The reply to the purchase of a clerk.
void callBackEmployees(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, "점원을 구매하지 못했어요.");
  playEffect(ZupSoundManager::itemReceived);
  const Reply echo = reply.echo();  // what the game has sent along: [kind of money, price, ...]
  constexpr int contractEndColumn = 9;
  if (const Reply until = reply["data"].at(contractEndColumn); !until.isMissing())
    player().setSpecialDate(until.asText());  // when the clerk will leave
  Price{Money{echo.at(0).asInt()}, echo.at(1).asAmount()}.pay();
  reloadPeople();
  ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList();  // the clerk has brought some clothes
}

/// The reply to callDataClerkJobChange(), which also hires and dismisses clerks.
void callBackClerkJobChange(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  if (reply.ok()) reloadPeople();
  else if (reply.wasRefused())  // the echo is [index of the card, clerk's id, job]
    showJobChangeRefused(reply.echo().at(1).asInt(), reply.echo().at(2).asInt());
  // Hiring and dismissing stop these two timers (hiringMessages.cpp). They continue now, even after a refusal.
  gameScene->shopPeople()->scheduleStateBalloon();
  gameScene->prompts()->schedulePlayerInfo();
}

}  // namespace ZupCallBackEmployees

namespace {

// reloadPeople() is called if it is unknown whether the server has changed the clerk's job.
const ReplyHandlers handlers({{"hirestaff", callBackHireStaff},
                              {"myclerkhire", ZupCallBackEmployees::callBackEmployees},
                              {"myclerkjob", ZupCallBackEmployees::callBackClerkJobChange, reloadPeople}});

}  // namespace
