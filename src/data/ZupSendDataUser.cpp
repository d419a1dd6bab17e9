#include "src/data/ZupSendDataUser.h"

#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

std::string account() { return Account::current().userId; }

}  // namespace

void ZupSendDataUser::callGameInit() {
  Request("init").text(account()).number(ZupSendData::clientType).send(Procedure::user);
}

void ZupSendDataUser::callFriendInit() {
  player().isSwitchingShop = true;
  Request("finit").userId().text(std::to_string(player().shownMemberNo)).send(Procedure::user);
}

void ZupSendDataUser::callNewCharacMake(int gender, std::span<const int> worn) {
  JsonList clothes;
  // The slots of the face, hair, hat, feet, chest, hips and mouth (CzupCharacter::Slot)
  for (const int part : {0, 1, 2, 6, 9, 10, 16})
    clothes.addRow(part, static_cast<size_t>(part) < worn.size() ? worn[part] : 0);
  Request("addaccount")
      .text(account())
      .text(Account::current().nickname)
      .number(gender)
      .list(clothes)
      .number(ZupSendData::clientType)
      .send(Procedure::user);
}

void ZupSendDataUser::callGetServerTime() { Request("rdate").send(Procedure::user); }

void ZupSendDataUser::callGiftCashThank() { Request("checkgivecash").text(account()).send(Procedure::user); }
void ZupSendDataUser::callGetAutoTrashInfo() { Request("checkgarbagefinditem").userId().send(Procedure::user); }

void ZupSendData::saveAP() {
  Value::Map members{{"user_id", player().userId()}, {"ap", player().getM_AP()}};
  const int64_t lastGrowth = player().actionPointsGrewAt;
  const int64_t secondsPassed = ZupUtility::getCurrentTimeSecond() - lastGrowth;
  if (lastGrowth && secondsPassed > 0) members["aptime"] = secondsPassed;
  sendNamedValues("saveap", members);
}

void ZupSendData::callConfirmLevelUp() {
  sendNamedValues("confirmlevelup", {{"user_id", player().userId()}, {"level", player().getM_level()}});
}

void ZupSendData::callOrderListR(int status) {
  Value::Map members{{"user_id", player().userId()}, {"type", "receive"}, {"CallType", "receive"}};
  if (status > 0) members["status"] = status;
  sendNamedValues("orderlist", members);
}
