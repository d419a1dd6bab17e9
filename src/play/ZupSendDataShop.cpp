#include "src/play/ZupSendDataShop.h"

#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/net/ZupSendData.h"

namespace {

int ownId() { return player().userId(); }
int64_t ownMemberNo() { return Account::current().memberNo; }

/// The player's gender. During play, this is the gender of the first clerk, who is the shop master and stands for the
/// player. Call this only while the player's own shop is shown.
int ownGender() {
  const bool hasShopMaster = PlayState::current().isPlaySceneRunning && !Shop::shown().clerks.empty();
  return hasShopMaster ? Shop::shown().clerks.front().gender : player().gender;
}

}  // namespace

void ZupSendData::callUInfo() { callUInfo(std::to_string(ownMemberNo())); }
void ZupSendData::callUInfo(const std::string& memberNo) { sendNamedValues("uinfo", {{"site_id", memberNo}}); }
void ZupSendData::callDefaultTileInfo() { sendNamedValues("dtileinfo", {{"gender", ownGender()}}); }
void ZupSendData::callDefaultFurnitureInfo() { sendNamedValues("dmapinfo", {{"gender", ownGender()}}); }
void ZupSendData::callShopGrade(const std::string& userId) { sendNamedValues("getrating", {{"uid", userId}}); }
void ZupSendData::callSystemAlert() { sendNamedValues("getsystemalert", {}); }
void ZupSendData::callInbox() { sendNamedValues("gblist", {{"rid", ownMemberNo()}}); }

void ZupSendData::callSaveExt(unsigned width, unsigned height) {
  sendNamedValues("saveext", {{"user_id", ownId()}, {"hsize", std::to_string(width) + '^' + std::to_string(height)}});
}

void ZupSendData::saveEtcFuncs(const std::string& bonusRecord) {
  sendNamedValues("saveviewerdata",
                  {{"site_id", ownMemberNo()}, {"data", getJsonString(Value::Map{{"ConfigData", bonusRecord}})}});
}

void ZupSendData::callUpdateDpGame(int experience) {
  sendNamedValues("addexpdp", {{"user_id", ownId()}, {"exp", experience}});
}
