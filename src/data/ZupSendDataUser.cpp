#include "src/data/ZupSendDataUser.h"

#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

/// The text with which the platform identifies the account. The number player().userId() comes from the game server.
std::string accountUserId() { return Account::current().userId; }

}  // namespace

void ZupSendDataUser::callGameInit() {
  // This request signs the player in.
  Request("init").addText(accountUserId()).addNumber(ZupSendData::clientType).send(ServerScript::user);
}

void ZupSendDataUser::callFriendInit() {
  player().isSwitchingShop = true;
  // This request loads a friend's shop, or the player's own shop after a visit.
  Request("finit").addUserId().addText(std::to_string(player().shownOwnerMemberNo)).send(ServerScript::user);
}

void ZupSendDataUser::callNewCharacMake(int gender, std::span<const int> wornItems) {
  JsonList clothes;
  // The slots of the face, hair, hat, feet, chest, hips and mouth (CzupCharacter::Slot)
  for (const int slot : {0, 1, 2, 6, 9, 10, 16})
    clothes.addRow(slot, static_cast<size_t>(slot) < wornItems.size() ? wornItems[slot] : 0);
  Request("addaccount")
      .addText(accountUserId())
      .addText(Account::current().nickname)
      .addNumber(gender)
      .addList(clothes)
      .addNumber(ZupSendData::clientType)
      .send(ServerScript::user);
}

void ZupSendDataUser::callGetServerTime() { Request("rdate").send(ServerScript::user); }

void ZupSendDataUser::callGiftCashThank() {
  Request("checkgivecash").addText(accountUserId()).send(ServerScript::user);
}
void ZupSendDataUser::callGetAutoTrashInfo() { Request("checkgarbagefinditem").addUserId().send(ServerScript::user); }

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
  // The reply repeats "CallType". By it, the handler knows which list it gets.
  Value::Map members{{"user_id", player().userId()}, {"type", "receive"}, {"CallType", "receive"}};
  if (status > 0) members["status"] = status;
  sendNamedValues("orderlist", members);
}
