#include "src/features/social/finding/ZupSendDataFinding.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/Session.h"

namespace {

/// The beginning of the key by which Request::sendOnce() recognizes a search.
const std::string searchPrefix = "search for ";

}  // namespace

void ZupSendDataSocial::callFindNickName(const std::string& nickname) {
  Request("findnickname").addUserId().addText(nickname).sendOnce(ServerScript::social, searchPrefix + nickname);
}

bool ZupSendDataSocial::isNicknameSearchPending() {
  return std::ranges::any_of(Session::current().pendingUniqueRequests,
                             [](const std::string& request) { return request.starts_with(searchPrefix); });
}

/// Requests the reward for the invitation that the player has just sent.
void ZupSendDataSocial::callSetInviteFriend() {
  Request("setinvitefriend")
      .addUserId()
      .addText(std::to_string(player().lastRecipientMemberNo))
      .send(ServerScript::pirko);
}

void ZupSendDataSocial::callSetFriendReward(int presentNumber) {
  Request("setfriendreward").addUserId().addNumber(presentNumber).sendOnce(ServerScript::pirko);
}
