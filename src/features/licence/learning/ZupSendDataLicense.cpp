#include "src/features/licence/learning/ZupSendDataLicense.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Licences.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataLicense::callLicenseList() { Request("licensemy").addUserId().send(Procedure::license); }

void ZupSendDataLicense::callLicenseLearn(const LicenseData& license, MSG_LEARN_LC kind) {
  Request("licenselearn")
      .addUserId()
      .addNumber(license.LicenseNum)
      .addNumber(kind)
      .addEcho(license.LicenseNum)
      .sendOnce(Procedure::license);
}

void ZupSendDataLicense::callLicenseLevelup(const LicenseData& license) {
  Request("licenselevelup")
      .addUserId()
      .addNumber(license.LicenseNum)
      .addEcho(license.LicenseNum)
      .sendOnce(Procedure::license);
}

/// Requests the sets whose reward the player has received.
void ZupSendDataLicense::callRewardSetList() { Request("rewardsetlist").addUserId().send(Procedure::license); }

/// Requests the reward for a complete set.
void ZupSendDataLicense::callLicenseReward(int licenceSetId, int rewardNumber, MSG_REWARD_KIND kind) {
  Request("setreward")
      .addUserId()
      .addNumber(licenceSetId)
      .addEcho(rewardNumber, static_cast<int>(kind))
      .sendOnce(Procedure::license);
}

/// Requests the bonus: a complete set sometimes brings an extra licence besides its reward.
void ZupSendDataLicense::callSetRewardExtra(int licenceSetId) {
  Request("setrewardextra").addUserId().addNumber(licenceSetId).send(Procedure::license);
}

/// Requests the materials that the player is sure to find next while cleaning.
void ZupSendDataLicense::callBaseLicenseMaterial() {
  Request("baselicensematerial").addUserId().send(Procedure::license);
}

void ZupSendDataLicenseMtrl::callLicenseMtrlList() {
  Request("licensematerialmy").addUserId().send(Procedure::license);
}
void ZupSendDataLicenseMtrl::callTodayLicenseMtrl() { Request("todaymaterial").addUserId().send(Procedure::license); }

/// Sells clothes immediately, without waiting for customers. They are sent as a text such as "12^3_15^1": three that
/// were made with licence 12, and one with licence 15.
void ZupSendData::callSlicsale(const Value::List& sales) {
  std::string text;
  for (const Value& sale : sales)
    text += (text.empty() ? "" : "_") + sale.list().at(0).text() + '^' + sale.list().at(1).text();
  sendNamedValues("inslicsale", {{"user_id", player().userId()}, {"sales", text}});
}
