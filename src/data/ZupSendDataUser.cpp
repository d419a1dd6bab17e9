#include "src/data/ZupSendDataUser.h"

#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Offers.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

std::string account() { return Account::current().userId; }

}  // namespace

void ZupSendDataUser::callGameInit() {
  Request("init").text(account()).num(ZupSendData::device).send(Procedure::user);
}

void ZupSendDataUser::callFriendInit() {
  player().isSwitchingShop = true;
  Request("finit").id().text(std::to_string(player().shownMemberNo)).send(Procedure::user);
}

void ZupSendDataUser::callNewCharacMake(int gender, std::span<const int> worn) {
  JsonList clothes;
  for (const int part : {0, 1, 2, 6, 9, 10, 16})
    clothes.row(part, static_cast<size_t>(part) < worn.size() ? worn[part] : 0);
  Request("addaccount")
      .text(account())
      .text(Account::current().nickname)
      .num(gender)
      .list(clothes)
      .num(ZupSendData::device)
      .send(Procedure::user);
}

void ZupSendDataUser::callGetGuestSocialID() { Request("getguestid").text("0").send(Procedure::user); }

void ZupSendDataUser::callGetServerTime() { Request("rdate").send(Procedure::user); }

void ZupSendDataUser::callExtendMap(int newSize, Money money) {
  Request("extendmap").id().num(newSize).num(static_cast<int>(money)).num(ZupSendData::device).send(Procedure::user);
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
  const int notice = PlayState::current().noticeReward.value_or(0);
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

void ZupSendDataUser::callBuyAutoTrash(int number, const Price& price, int time) {
  Request("buygarbagefinditem")
      .id()
      .num(number)
      .num(static_cast<int>(price.money))
      .num(price.amount)
      .num(time)
      .send(Procedure::user);
}

void ZupSendDataUser::callGetPushToken(int userId) { Request("getpushoption").num(userId).send(Procedure::push); }

void ZupSendDataUser::callSetPushToken() {
  Request request("setpushoption");
  request.id();
  for (const int option : player().pushOptions) request.num(option);
  request.send(Procedure::push);
}

void ZupSendDataUser::callSetPushclerkwork(int64_t seconds, const std::string& clerkName) {
  Request("pushclerkwork").id().text(clerkName).num(seconds).num(seconds).send(Procedure::push);
}

void ZupSendData::saveAP() {
  Value::Map members{{"user_id", player().userId()}, {"ap", player().getM_AP()}};
  const int64_t last = player().lastAddAPtime;
  const int64_t passed = ZupUtility::getCurrentTimeSecond() - last;
  if (last && passed > 0) members["aptime"] = passed;
  sendNamed("saveap", members);
}

void ZupSendData::callConfirmLevelUp() {
  sendNamed("confirmlevelup", {{"user_id", player().userId()}, {"level", player().getM_level()}});
}

void ZupSendData::callOrderListR(int status) {
  Value::Map members{{"user_id", player().userId()}, {"type", "receive"}, {"CallType", "receive"}};
  if (status > 0) members["status"] = status;
  sendNamed("orderlist", members);
}
