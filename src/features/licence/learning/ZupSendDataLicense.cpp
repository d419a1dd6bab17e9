#include "src/features/licence/learning/ZupSendDataLicense.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Licences.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataLicense::callLicenseList() { Request("licensemy").userId().send(Procedure::license); }

void ZupSendDataLicense::callLicenseLearn(const LicenseData& license, MSG_LEARN_LC kind) {
  Request("licenselearn")
      .userId()
      .number(license.LicenseNum)
      .number(kind)
      .echo(license.LicenseNum)
      .sendOnce(Procedure::license);
}

void ZupSendDataLicense::callLicenseLevelup(const LicenseData& license) {
  Request("licenselevelup").userId().number(license.LicenseNum).echo(license.LicenseNum).sendOnce(Procedure::license);
}

void ZupSendDataLicense::callRewardSetList() { Request("rewardsetlist").userId().send(Procedure::license); }

void ZupSendDataLicense::callLicenseReward(int licenceSetId, int rewardNumber, MSG_REWARD_KIND kind) {
  Request("setreward")
      .userId()
      .number(licenceSetId)
      .echo(rewardNumber, static_cast<int>(kind))
      .sendOnce(Procedure::license);
}

void ZupSendDataLicense::callSetRewardExtra(int licenceSetId) {
  Request("setrewardextra").userId().number(licenceSetId).send(Procedure::license);
}

void ZupSendDataLicense::callBaseLicenseMaterial() {
  Request("baselicensematerial").userId().send(Procedure::license);
}

void ZupSendDataLicenseMtrl::callLicenseMtrlList() { Request("licensematerialmy").userId().send(Procedure::license); }
void ZupSendDataLicenseMtrl::callTodayLicenseMtrl() { Request("todaymaterial").userId().send(Procedure::license); }

/// Sends a text such as "12^3_15^1": three of licence 12 and one of licence 15.
void ZupSendData::callSlicsale(const Value::List& sales) {
  std::string text;
  for (const Value& sale : sales)
    text += (text.empty() ? "" : "_") + sale.list().at(0).text() + '^' + sale.list().at(1).text();
  sendNamedValues("inslicsale", {{"user_id", player().userId()}, {"sales", text}});
}
