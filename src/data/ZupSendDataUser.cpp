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
  Request("init").addText(account()).addNumber(ZupSendData::clientType).send(Procedure::user);
}

void ZupSendDataUser::callFriendInit() {
  player().isSwitchingShop = true;
  Request("finit").addUserId().addText(std::to_string(player().shownOwnerMemberNo)).send(Procedure::user);
}

void ZupSendDataUser::callNewCharacMake(int gender, std::span<const int> wornItems) {
  JsonList clothes;
  // The slots of the face, hair, hat, feet, chest, hips and mouth (CzupCharacter::Slot)
  for (const int part : {0, 1, 2, 6, 9, 10, 16})
    clothes.addRow(part, static_cast<size_t>(part) < wornItems.size() ? wornItems[part] : 0);
  Request("addaccount")
      .addText(account())
      .addText(Account::current().nickname)
      .addNumber(gender)
      .addList(clothes)
      .addNumber(ZupSendData::clientType)
      .send(Procedure::user);
}

void ZupSendDataUser::callGetServerTime() { Request("rdate").send(Procedure::user); }

void ZupSendDataUser::callGiftCashThank() { Request("checkgivecash").addText(account()).send(Procedure::user); }
void ZupSendDataUser::callGetAutoTrashInfo() { Request("checkgarbagefinditem").addUserId().send(Procedure::user); }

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
