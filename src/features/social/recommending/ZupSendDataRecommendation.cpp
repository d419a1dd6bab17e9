#include "src/features/social/recommending/ZupSendDataRecommendation.h"

#include "src/data/Account.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

int64_t ownMemberNo() { return Account::current().memberNo; }

}  // namespace

void ZupSendDataSocial::callRecommendSend(const std::string& nickname) {
  Request("recmddo").userId().text(nickname).sendOnce(Procedure::social);
}

void ZupSendDataSocial::callRecommendList() { Request("recmdlist").userId().send(Procedure::social); }

void ZupSendDataSocial::callRecommendCash(int reward) {
  Request("recmdreward").userId().text(std::to_string(reward)).sendOnce(Procedure::social);
}

void ZupSendData::callPirkoAcceptReward(int64_t inviter) {
  sendNamedValues("setpirkoreward", {{"site_uid", ownMemberNo()}, {"s_site_uid", inviter}});
}

void ZupSendData::callPirkoInviteReward() { sendNamedValues("setpirkoinvite", {{"site_uid", ownMemberNo()}}); }
