#include "src/features/social/recommending/ZupSendDataRecommendation.h"

#include "src/data/Account.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

int64_t ownMemberNo() { return Account::current().memberNo; }

}  // namespace

/// Tells the server who has recommended the game to the player.
void ZupSendDataSocial::callRecommendSend(const std::string& nickname) {
  Request("recmddo").addUserId().addText(nickname).sendOnce(ServerScript::social);
}

/// Requests who has named this player as the recommender.
void ZupSendDataSocial::callRecommendList() { Request("recmdlist").addUserId().send(ServerScript::social); }

/// Requests the player's cash for a person who has named this player as the recommender.
void ZupSendDataSocial::callRecommendCash(int rewardNumber) {
  Request("recmdreward").addUserId().addText(std::to_string(rewardNumber)).sendOnce(ServerScript::social);
}

void ZupSendData::callPirkoAcceptReward(int64_t inviterMemberNo) {
  sendNamedValues("setpirkoreward", {{"site_uid", ownMemberNo()}, {"s_site_uid", inviterMemberNo}});
}

void ZupSendData::callPirkoInviteReward() { sendNamedValues("setpirkoinvite", {{"site_uid", ownMemberNo()}}); }
