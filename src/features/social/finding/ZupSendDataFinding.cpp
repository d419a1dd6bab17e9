#include "src/features/social/finding/ZupSendDataFinding.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/Session.h"

namespace {

const std::string search = "search for ";

}  // namespace

void ZupSendDataSocial::callFindNickName(const std::string& nickname) {
  Request("findnickname").id().text(nickname).sendOnce(Procedure::social, search + nickname);
}

bool ZupSendDataSocial::isNicknameSearchOut() {
  return std::ranges::any_of(Session::current().pendingSendOnce,
                             [](const std::string& wish) { return wish.starts_with(search); });
}

void ZupSendDataSocial::callSetInviteFriend() {
  Request("setinvitefriend").id().text(std::to_string(player().invitedFriend)).send(Procedure::pirko);
}

void ZupSendDataSocial::callSetFriendReward(int step) {
  Request("setfriendreward").id().num(step).sendOnce(Procedure::pirko);
}
