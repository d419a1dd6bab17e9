#include "engine/Clock.h"
#include "src/app/ZupUtility.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"

namespace {

ZMPManagerAndroid& platform() { return *ZMPManagerAndroid::getInstance(); }
int ownId() { return player().userId(); }
int64_t ownMemberNo() { return platform().getMemberNo(); }

/// The server reads all these values as texts.
void send(const std::string& mode, const Value::Map& members) {
  Request request(mode);
  for (const auto& [name, value] : members) request.field(name, value.text());
  request.send(Procedure::user);
}

/// The shop master, who comes first, is the player.
int ownGender() {
  const GameScene* game = ZupUtility::getGameScene();
  return game && !Shop::shown().clerks.empty() ? Shop::shown().clerks.front().gender : player().gender;
}

void sendCompleted(const std::string& type, const std::string& callType, const Value::List& orders) {
  ZupSendData::callTypes[ZupSendData::completedOrder] = callType;
  send("confirmcomplete", {{"type", type}, {"order_ids", ZupSendData::getJsonString(orders)}, {"user_id", ownId()}});
}

}  // namespace

void ZupSendData::callAppPlayFriendsInfo(const std::string& memberNumbers) {
  Request("friends").id().text(memberNumbers).send(Procedure::social);
}

void ZupSendData::callUInfo() { callUInfo(std::to_string(ownMemberNo())); }
void ZupSendData::callUInfo(const std::string& memberNo) { send("uinfo", {{"site_id", memberNo}}); }
void ZupSendData::callShopGrade(const std::string& userId) { send("getrating", {{"uid", userId}}); }
void ZupSendData::callSystemAlert() { send("getsystemalert", {}); }
void ZupSendData::callConfirmLevelUp() {
  send("confirmlevelup", {{"user_id", ownId()}, {"level", player().getM_level()}});
}
void ZupSendData::callUpdateDpGame(int experience) { send("addexpdp", {{"user_id", ownId()}, {"exp", experience}}); }

void ZupSendData::callChangeNickName(const std::string& nickname) {
  send("setusernm", {{"site_id", ownMemberNo()}, {"user_id", ownId()}, {"nickname", nickname}});
}

void ZupSendData::callSaveExt(unsigned width, unsigned height) {
  send("saveext", {{"user_id", ownId()}, {"hsize", std::to_string(width) + '^' + std::to_string(height)}});
}

void ZupSendData::saveEtcFuncs(const std::string& freeItems) {
  send("saveviewerdata",
       {{"site_id", ownMemberNo()}, {"data", getJsonString(Value::Map{{"ConfigData", freeItems}})}});
}

void ZupSendData::callPushDeviceToken() {
  send("addpushoption", {{"user_id", ownId()}, {"device_token", platform().getGCMRegistrationId()}});
}

void ZupSendData::callDeviceID() {
  send("infodevicetoken", {{"user_id", ownId()}, {"device_token", platform().getDeviceID()}});
}

void ZupSendData::saveAP() {
  Value::Map members{{"user_id", ownId()}, {"ap", player().getM_AP()}};
  const int64_t last = player().lastAddAPtime;
  const int64_t passed = gameClock::wallMilliseconds() / 1000 - last;
  if (last && passed > 0) members["aptime"] = passed;
  send("saveap", members);
}

void ZupSendData::callMyMtrlLoad() { send("mmylist", {{"user_id", ownId()}}); }
void ZupSendData::callHangerStackLoad() { send("hangerlist", {{"user_id", ownId()}}); }
void ZupSendData::callGetFSlot() { send("getfslot", {{"user_id", ownId()}}); }
void ZupSendData::callDefaultTileInfo() { send("dtileinfo", {{"gender", ownGender()}}); }
void ZupSendData::callDefaultFurnitureInfo() { send("dmapinfo", {{"gender", ownGender()}}); }

void ZupSendData::callPurchaseFunctionalItem(int code) {
  send("purchasefitem", {{"user_id", ownId()}, {"fitem_cd", code}});
}

void ZupSendData::callAddMagicBox(int box, int moneyType) {
  send("addmagicbox", {{"user_id", ownId()}, {"box_idx", box}, {"money_type", moneyType}});
}

void ZupSendData::callMaterialPurchase(const Value::List& materials) {
  send("mpurchase", {{"user_id", ownId()}, {"pinfo", getJsonString(materials)}});
}

void ZupSendData::callMaterialFree(const Value::List& materials, int type) {
  callTypes[freeMaterial] = "etc_bonus";
  send("mfree", {{"user_id", ownId()}, {"finfo", getJsonString(materials)}, {"type", type}});
  // It is given in passing: nobody waits for it.
  if (GameScene* game = ZupUtility::getGameScene()) game->setNetworkLock(false);
}

void ZupSendData::callMaterialFreeDaily(const Value::List& materials) {
  callTypes[freeMaterial] = "daily_bonus";
  send("mfree", {{"user_id", ownId()}, {"finfo", getJsonString(materials)}});
}

void ZupSendData::callBatchClothesSet(const Value::List& clothes) {
  send("batchclothesset", {{"user_id", ownId()}, {"batchinfo", getJsonString(clothes)}});
}

void ZupSendData::callSlicsale(const Value::List& sales) {
  std::string text;
  for (const Value& sale : sales)
    text += (text.empty() ? "" : "_") + sale.list().at(0).text() + '^' + sale.list().at(1).text();
  send("inslicsale", {{"user_id", ownId()}, {"sales", text}});
}

void ZupSendData::callHireStaff(const std::string& memberNo, const std::string& nickname, int gender, int cash) {
  send("hirestaff",
       {{"user_id", ownId()}, {"site_id", memberNo}, {"nickname", nickname}, {"gender", gender}, {"cash", cash}});
}

void ZupSendData::callOrderable(const std::string& fromUser, const std::string& toUser) {
  send("orderablelicenses", {{"ouser_id", fromUser}, {"ruser_id", toUser}});
}

void ZupSendData::callOrderListO() {
  send("orderlist", {{"user_id", ownId()}, {"type", "order"}, {"status", 0}, {"CallType", "order"}});
}

void ZupSendData::callOrderListR(int status) {
  send("orderlist", {{"user_id", ownId()}, {"type", "receive"}, {"status", status}, {"CallType", "receive"}});
}

void ZupSendData::callSaveOrder(const std::string& license, int number, const std::string& message, int type) {
  Value::Map members{{"ouser_id", player().getM_originalUserID()},
                     {"ruser_id", ownId()},
                     {"license_cd", license},
                     {"order_num", number},
                     {"order_type", type}};
  if (!message.empty()) members["order_msg"] = message;
  send("saveorder", members);
}

void ZupSendData::acceptOrder(int order) {
  send("receiveorder", {{"order_id", order}, {"ruser_id", player().getM_originalUserID()}});
}

void ZupSendData::callRefuseOder(int order) { send("refuseorder", {{"order_id", order}, {"ruser_id", ownId()}}); }

void ZupSendData::callConfirmCompleteOrder(const Value::List& orders) {
  sendCompleted("order", "confirmMadeOrder_save_Complete_Order", orders);
}

void ZupSendData::callConfirmCompleteReceive(const Value::List& orders) {
  sendCompleted("receive", "confirmMadeOrder_save_Complete_Receive", orders);
}

void ZupSendData::callSaveVisitBonus(int actionPoints, int experience) {
  send("vset",
       {{"site_id", ownMemberNo()}, {"fsite_id", player().shownMemberNo}, {"ap", actionPoints}, {"exp", experience}});
}

void ZupSendData::callViralUpdate(int flag, const Value::List& userIds) {
  send("addlikerate", {{"user_id", ownId()}, {"receive_ids", getJsonString(userIds)}, {"typeflag", flag}});
}

void ZupSendData::callInbox() { send("gblist", {{"rid", ownMemberNo()}}); }

void ZupSendData::callLetterRemove(int letter) {
  send("gbbatch", {{"site_id", ownMemberNo()}, {"ridx", ownMemberNo()}, {"didx", letter}});
}

void ZupSendData::callPirkoAcceptReward(int64_t inviter) {
  send("setpirkoreward", {{"site_uid", ownMemberNo()}, {"s_site_uid", inviter}});
}

void ZupSendData::callPirkoInviteReward() { send("setpirkoinvite", {{"site_uid", ownMemberNo()}}); }
