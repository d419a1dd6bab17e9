#include "src/play/ZupSendDataPlay.h"

#include <utility>

#include "src/app/ClearAtSignOut.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

bool areMaterialsRequested = false;
const ClearAtSignOut atSignOut([] { areMaterialsRequested = false; });

}  // namespace

void ZupSendDataItem::callResetCabinet(int standKey) {
  Request("resetcabinet").addUserId().addNumber(standKey).send(ServerScript::item);
}

void ZupSendDataMagicBox::callSetMagicBox() { Request("setgoldkey").addUserId().send(ServerScript::magicbox); }

void ZupSendDataSocial::callAllCleanFriendShop() {
  Request("fallclean")
      .addUserId()
      .addNumber(cFriendManager::GetInstance()->visitedUserId())
      .send(ServerScript::social);
}

void ZupSendData::callViralUpdate(int unusedFlag, const Value::List& userIds) {
  sendNamedValues(
      "addlikerate",
      {{"user_id", player().userId()}, {"receive_ids", getJsonString(userIds)}, {"typeflag", unusedFlag}});
}

void ZupSendData::callMyMtrlLoad() { sendNamedValues("mmylist", {{"user_id", player().userId()}}); }

void ZupSendData::getOneTimeMtrlInfo() {
  if (!std::exchange(areMaterialsRequested, true)) callMyMtrlLoad();
}
