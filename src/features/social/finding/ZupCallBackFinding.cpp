#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/finding/UIFriendAdd.h"
#include "src/features/social/finding/UIFriendAddReward.h"
#include "src/features/social/finding/ZupSendDataFinding.h"
#include "src/features/social/socialMessages.h"
#include "src/net/ZupCallBack.h"
#include "src/play/callIfOpen.h"
#include "src/ui/messages/refusal.h"

namespace {

cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

}  // namespace

namespace ZupCallBackSocial {

void callBackFindNickName(const Reply& reply) {
  if (ZupSendDataSocial::isNicknameSearchPending()) return;  // the player is already searching for another name
  if (!reply.ok()) return showRefusal("친구를 찾아보지 못했어요.");
  const Reply rows = reply["data"];
  if (!rows.isList()) return;
  friendManager().m_vSearchFriendList.clear();
  // The columns: member number, picture, level, gender, name
  for (const Reply row : rows) {
    const auto person = std::make_shared<tFriendInfo>();
    person->memberNo = row.at(0).asInt64();
    if (person->memberNo <= 0) continue;
    person->strPicPath = row.at(1).asText();
    person->nLevel = static_cast<int>(row.at(2).asInt64());
    person->nGender = static_cast<int>(row.at(3).asInt64());
    person->strName = row.at(4).asText();
    person->nKind = tFriendInfo::searchResult;
    friendManager().m_vSearchFriendList.push_back(person);
  }
  callIfOpen(&UIFriendAdd::onBtnFind, !friendManager().m_vSearchFriendList.empty());
}

/// Called after the player has invited somebody on the messenger.
void callBackAddInviteFriend(const Reply& reply) {
  const Reply reward = reply["data"];            // the arguments of giveInvitationReward()
  if (reply.ok() && reward.size() == 0) return;  // without a reward, it doesn't count as one of today's messages
  // The messenger has already sent the message, even if the server refuses the reward.
  constexpr int messageSent = 1;
  player().messagedFriends.push_back({player().lastRecipientMemberNo, player().getM_sYYMMDD(), messageSent});
  callIfOpen(&UIFriendAdd::resetAddFriendCount);
  if (reply.ok())
    socialMessages::giveInvitationReward(static_cast<socialMessages::Reward>(reward.at(0).asInt()),
                                         reward.at(1).asInt(), reward.at(2).asInt());
}

/// Called after the player has tapped a present for having many friends, or for inviting many people.
void callBackAddAccrueFriend(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, "선물을 받지 못했어요.");
  const Reply taken = reply["data"];  // [the present's number, cash]
  if (taken.size() == 0) return;
  friendManager().markRewardTaken(taken.at(0).asInt());
  applyTotals(reply["sdata"], {Total::cash});
  callIfOpen(&UIFriendAddReward::setViewRewardPop, taken.at(1).asInt());
  callIfOpen(&UIFriendList::updateCards);  // the list shows how many friends the next present needs
}

}  // namespace ZupCallBackSocial

namespace {

const ReplyHandlers handlers({{"findnickname", ZupCallBackSocial::callBackFindNickName, harmlessIfLost},
                              {"setinvitefriend", ZupCallBackSocial::callBackAddInviteFriend},
                              {"setfriendreward", ZupCallBackSocial::callBackAddAccrueFriend}});

}  // namespace
