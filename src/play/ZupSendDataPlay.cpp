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

void ZupSendDataItem::callResetCabinet(int key) {
  Request("resetcabinet").userId().number(key).send(Procedure::item);
}

void ZupSendDataMagicBox::callSetMagicBox() { Request("setgoldkey").userId().send(Procedure::magicbox); }

void ZupSendDataSocial::callAllCleanFriendShop() {
  Request("fallclean").userId().number(cFriendManager::GetInstance()->visitedUserId()).send(Procedure::social);
}

void ZupSendData::callViralUpdate(int flag, const Value::List& userIds) {
  sendNamedValues("addlikerate",
                  {{"user_id", player().userId()}, {"receive_ids", getJsonString(userIds)}, {"typeflag", flag}});
}

void ZupSendData::callMyMtrlLoad() { sendNamedValues("mmylist", {{"user_id", player().userId()}}); }

void ZupSendData::getOneTimeMtrlInfo() {
  if (!std::exchange(areMaterialsRequested, true)) callMyMtrlLoad();
}
