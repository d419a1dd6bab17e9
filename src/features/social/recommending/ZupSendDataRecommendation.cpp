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

/// Requests the reward for following a friend's invitation on the messenger.
void ZupSendData::callPirkoAcceptReward(int64_t inviterMemberNo) {
  sendNamedValues("setpirkoreward", {{"site_uid", ownMemberNo()}, {"s_site_uid", inviterMemberNo}});
}

/// Requests the reward for invitations that the player has sent on the messenger.
void ZupSendData::callPirkoInviteReward() { sendNamedValues("setpirkoinvite", {{"site_uid", ownMemberNo()}}); }
