#include "src/data/ZupSendDataUser.h"

#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/net/Request.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"

namespace {

std::string account() { return Account::current().userId; }

Request& withPushOptions(Request& request) {
  for (const int option : player().pushOptions) request.num(option);
  return request;
}

}  // namespace

void ZupSendDataUser::callGameInit() { Request("init").text(account()).num(device).send(Procedure::user); }

void ZupSendDataUser::callFriendInit() {
  Request("finit").id().text(std::to_string(player().shownMemberNo)).send(Procedure::user);
}

void ZupSendDataUser::callNewCharacMake(int gender, std::span<const int> worn) {
  Value::List clothes;
  for (const int part : {0, 1, 2, 6, 9, 10, 16})
    clothes.push_back(numbers({part, static_cast<size_t>(part) < worn.size() ? worn[part] : 0}));
  Request("addaccount")
      .text(account())
      .text(Account::current().nickname)
      .num(gender)
      .list(clothes)
      .num(device)
      .send(Procedure::user);
}

void ZupSendDataUser::callGetGuestSocialID() { Request("getguestid").text("0").send(Procedure::user); }

void ZupSendDataUser::callGetServerTime() { Request("rdate").send(Procedure::user); }

void ZupSendDataUser::callExtendMap(int newSize, int money) {
  Request("extendmap").id().num(newSize).num(money).num(device).send(Procedure::user);
}

void ZupSendDataUser::callBuyGold() {
  int pack = player().selectGold;
  if (pack < 1 || pack > 6) {
    logLine("골드구매 상품아이디 오류: %d", pack);
    pack = 0;
  }
  Request("buygold").id().text(pack ? "bs10" + std::to_string(pack) : "bs000").send(Procedure::user);
}

void ZupSendDataUser::callCrossPromotion() {
  const GameScene* game = ZupUtility::getGameScene();
  const int notice = game ? PlayState::current().noticeReward.value_or(0) : 0;
  Request("crosscash").id().text(std::to_string(notice)).send(Procedure::user);
}

void ZupSendDataUser::callGiveCafeJoin() { Request("givecafejoin").text(account()).send(Procedure::user); }

void ZupSendDataUser::callMonthSale(int origin) {
  Request("chkfirstpayment").id().echo(origin).send(Procedure::user);
}

void ZupSendDataUser::callDailySale() {
  const DailySaleData* sale = DailySaleDataManager::getInstance()->getItemByIndex(player().getM_level(), 1);
  Request("checkspecialitem").num(sale ? sale->code : 0).send(Procedure::user);
}

void ZupSendDataUser::callGiftCashReceive() { Request("checkpresentcash").text(account()).send(Procedure::user); }
void ZupSendDataUser::callGiftCashThank() { Request("checkgivecash").text(account()).send(Procedure::user); }
void ZupSendDataUser::callGetAutoTrashInfo() { Request("checkgarbagefinditem").id().send(Procedure::user); }

void ZupSendDataUser::callBuyAutoTrash(int number, int costType, int cost, int time) {
  Request("buygarbagefinditem").id().num(number).num(costType).num(cost).num(time).send(Procedure::user);
}

void ZupSendDataUser::callSavePushToken() {
  const std::string token = ZMPManagerAndroid::getInstance()->getGCMRegistrationId();
  withPushOptions(Request("savepushtoken").id().num(device).text(token)).send(Procedure::push);
}

void ZupSendDataUser::callGetPushToken(int userId) { Request("getpushoption").num(userId).send(Procedure::push); }
void ZupSendDataUser::callSetPushToken() { withPushOptions(Request("setpushoption").id()).send(Procedure::push); }

void ZupSendDataUser::callSetPushclerkwork(int64_t seconds, const std::string& clerkName) {
  Request("pushclerkwork").id().text(clerkName).num(seconds).num(seconds).send(Procedure::push);
}
