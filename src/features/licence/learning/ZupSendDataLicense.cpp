#include "src/features/licence/learning/ZupSendDataLicense.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Licences.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataLicense::callLicenseList() { Request("licensemy").userId().send(Procedure::license); }

void ZupSendDataLicense::callLicenseLearn(const LicenseData& license, MSG_LEARN_LC kind) {
  Request("licenselearn")
      .userId()
      .num(license.LicenseNum)
      .num(kind)
      .echo(license.LicenseNum)
      .sendOnce(Procedure::license);
}

void ZupSendDataLicense::callLicenseLevelup(const LicenseData& license) {
  Request("licenselevelup").userId().num(license.LicenseNum).echo(license.LicenseNum).sendOnce(Procedure::license);
}

void ZupSendDataLicense::callRewardSetList() { Request("rewardsetlist").userId().send(Procedure::license); }

void ZupSendDataLicense::callLicenseReward(int set, int reward, MSG_REWARD_KIND kind) {
  Request("setreward").userId().num(set).echo(reward, static_cast<int>(kind)).sendOnce(Procedure::license);
}

void ZupSendDataLicense::callSetRewardExtra(int set) {
  Request("setrewardextra").userId().num(set).send(Procedure::license);
}

void ZupSendDataLicense::callBaseLicenseMaterial() {
  Request("baselicensematerial").userId().send(Procedure::license);
}

void ZupSendDataLicenseMtrl::callLicenseMtrlList() { Request("licensematerialmy").userId().send(Procedure::license); }
void ZupSendDataLicenseMtrl::callTodayLicenseMtrl() { Request("todaymaterial").userId().send(Procedure::license); }

void ZupSendData::callSlicsale(const Value::List& sales) {
  std::string text;
  for (const Value& sale : sales)
    text += (text.empty() ? "" : "_") + sale.list().at(0).text() + '^' + sale.list().at(1).text();
  sendNamedValues("inslicsale", {{"user_id", player().userId()}, {"sales", text}});
}
