#include "src/features/social/finding/ZupSendDataFinding.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

void ZupSendDataSocial::callFindNickName(const std::string& nickname) {
  Request("findnickname").id().text(nickname).send(Procedure::social);
}

void ZupSendDataSocial::callSetInviteFriend() {
  Request("setinvitefriend").id().text(std::to_string(player().invitedFriend)).send(Procedure::pirko);
}

void ZupSendDataSocial::callSetFriendReward(int step) {
  Request("setfriendreward").id().num(step).sendOnce(Procedure::pirko);
}
