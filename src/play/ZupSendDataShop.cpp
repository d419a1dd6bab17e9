#include "src/play/ZupSendDataShop.h"

#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/net/ZupSendData.h"

namespace {

int ownId() { return player().userId(); }
int64_t ownMemberNo() { return Account::current().memberNo; }

/// The player's gender. During play it is that of the shop master, who is the first clerk.
int ownGender() {
  const bool isShown = PlayState::current().isPlaying && !Shop::shown().clerks.empty();
  return isShown ? Shop::shown().clerks.front().gender : player().gender;
}

}  // namespace

void ZupSendData::callUInfo() { callUInfo(std::to_string(ownMemberNo())); }
void ZupSendData::callUInfo(const std::string& memberNo) { sendNamed("uinfo", {{"site_id", memberNo}}); }
void ZupSendData::callDefaultTileInfo() { sendNamed("dtileinfo", {{"gender", ownGender()}}); }
void ZupSendData::callDefaultFurnitureInfo() { sendNamed("dmapinfo", {{"gender", ownGender()}}); }
void ZupSendData::callShopGrade(const std::string& userId) { sendNamed("getrating", {{"uid", userId}}); }
void ZupSendData::callSystemAlert() { sendNamed("getsystemalert", {}); }
void ZupSendData::callInbox() { sendNamed("gblist", {{"rid", ownMemberNo()}}); }

void ZupSendData::callSaveExt(unsigned width, unsigned height) {
  sendNamed("saveext", {{"user_id", ownId()}, {"hsize", std::to_string(width) + '^' + std::to_string(height)}});
}

void ZupSendData::saveEtcFuncs(const std::string& freeItems) {
  sendNamed("saveviewerdata",
            {{"site_id", ownMemberNo()}, {"data", getJsonString(Value::Map{{"ConfigData", freeItems}})}});
}

void ZupSendData::callUpdateDpGame(int experience) {
  sendNamed("addexpdp", {{"user_id", ownId()}, {"exp", experience}});
}
