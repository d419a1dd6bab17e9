#include "src/features/licence/learning/ZupSendDataLicense.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Licences.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataLicense::callLicenseList() { Request("licensemy").addUserId().send(ServerScript::license); }

void ZupSendDataLicense::callLicenseLearn(const LicenseData& licence, MSG_LEARN_LC place) {
  Request("licenselearn")
      .addUserId()
      .addNumber(licence.LicenseNum)
      .addNumber(place)
      .addEcho(licence.LicenseNum)
      .sendOnce(ServerScript::license);
}

void ZupSendDataLicense::callLicenseLevelup(const LicenseData& licence) {
  Request("licenselevelup")
      .addUserId()
      .addNumber(licence.LicenseNum)
      .addEcho(licence.LicenseNum)
      .sendOnce(ServerScript::license);
}

void ZupSendDataLicense::callRewardSetList() { Request("rewardsetlist").addUserId().send(ServerScript::license); }

void ZupSendDataLicense::callLicenseReward(int licenceSetId, int rewardNumber, MSG_REWARD_KIND kind) {
  Request("setreward")
      .addUserId()
      .addNumber(licenceSetId)
      .addEcho(rewardNumber, static_cast<int>(kind))
      .sendOnce(ServerScript::license);
}

/// Requests the bonus: a complete set sometimes brings an extra licence besides its reward.
void ZupSendDataLicense::callSetRewardExtra(int licenceSetId) {
  Request("setrewardextra").addUserId().addNumber(licenceSetId).send(ServerScript::license);
}

/// Requests the materials that the player is sure to find next while cleaning.
void ZupSendDataLicense::callBaseLicenseMaterial() {
  Request("baselicensematerial").addUserId().send(ServerScript::license);
}

void ZupSendDataLicenseMtrl::callLicenseMtrlList() {
  Request("licensematerialmy").addUserId().send(ServerScript::license);
}
void ZupSendDataLicenseMtrl::callTodayLicenseMtrl() {
  Request("todaymaterial").addUserId().send(ServerScript::license);
}

/// The server gets a text. For example, "12^3_15^1" means three pieces made with licence 12, and one with licence 15.
void ZupSendData::callSlicsale(const Value::List& sales) {
  std::string text;
  for (const Value& sale : sales)
    text += (text.empty() ? "" : "_") + sale.list().at(0).text() + '^' + sale.list().at(1).text();
  sendNamedValues("inslicsale", {{"user_id", player().userId()}, {"sales", text}});
}
