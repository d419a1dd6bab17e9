#include "src/features/social/finding/ZupSendDataFinding.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/Session.h"

namespace {

/// Request::sendOnce() recognises a search by this text and the nickname.
const std::string searchPrefix = "search for ";

}  // namespace

void ZupSendDataSocial::callFindNickName(const std::string& nickname) {
  Request("findnickname").userId().text(nickname).sendOnce(Procedure::social, searchPrefix + nickname);
}

bool ZupSendDataSocial::isNicknameSearchPending() {
  return std::ranges::any_of(Session::current().pendingPurposes,
                             [](const std::string& request) { return request.starts_with(searchPrefix); });
}

void ZupSendDataSocial::callSetInviteFriend() {
  Request("setinvitefriend").userId().text(std::to_string(player().lastMessageReceiver)).send(Procedure::pirko);
}

void ZupSendDataSocial::callSetFriendReward(int step) {
  Request("setfriendreward").userId().number(step).sendOnce(Procedure::pirko);
}
