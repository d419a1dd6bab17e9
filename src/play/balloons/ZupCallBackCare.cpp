#include "src/play/balloons/ZupCallBackCare.h"

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/ZupSendDataCare.h"

namespace {

CCareMng& careManager() { return *CCareMng::sharedMng(); }

/// The list for the player's own shop and the one for a friend's shop have the same request name.
void callBackCareList(const Reply& reply) {
  return isVisitingFriend() ? ZupCallBackCare::callBackFriendCareList(reply)
                            : ZupCallBackCare::callBackHomeCareList(reply);
}

void showHelpers(const Reply& rows) {
  std::vector<CCareMng::tCareInfo> helpers;
  for (const Reply row : rows)
    helpers.push_back({.memberNo = row.at(0).asInt64(), .careId = row.at(1).asInt(), .picture = row.at(2).asText()});
  careManager().showHelpers(helpers);
}

// A lost "getcare" is only repeated while the player is in his own shop, so `callHomeCareList` always fits.
const ReplyHandlers handlers({
    {"getcare", callBackCareList, harmlessIfLost, ZupSendDataCare::callHomeCareList, ReplyHandlers::answered},
    {"setcare", ZupCallBackCare::callBackFriendCare, harmlessIfLost},
    {"getcarereward", ZupCallBackCare::callBackHomeCareReward},
});

}  // namespace

void ZupCallBackCare::callBackHomeCareList(const Reply& reply) {
  if (reply.ok() && reply["data"].isList()) showHelpers(reply["data"]);
}

void ZupCallBackCare::callBackFriendCareList(const Reply& reply) {
  if (!reply.ok() || !reply["data"].isList()) return;
  showHelpers(reply["data"]);
  // The friend list tells whether the player has already cared for this shop today.
  ZupSendDataSocial::callFriends();
}

void ZupCallBackCare::callBackFriendCare(const Reply& reply) {
  enum { gold = 1 };
  // The first element of "data" isn't used. The second one is the list of rewards.
  const Reply rewards = reply["data"].at(1);
  const Reply reward = rewards.at(rewards.size() - 1);  // the list normally contains only one
  constexpr size_t kindIndex = 0, amountIndex = 2;
  const Reward kind = reward.at(kindIndex).asInt() == gold ? Reward::gold : Reward::bonusProducts;
  constexpr int refused = 0;
  // handleCareReply() returns false if the player gets no reward. Then the care doesn't count.
  if (!careManager().handleCareReply(kind, reply.ok() ? reward.at(amountIndex).asInt() : refused)) return;

  constexpr size_t yymmddLength = 6;
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
  if (owner) owner->strCareTime = reply["sdata"]["dttm"].asText().substr(0, yymmddLength);
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::friendCaredFor, 0, 1);
}

void ZupCallBackCare::callBackHomeCareReward(const Reply& reply) {
  // If the reply was lost, the player keeps the rewards. The game then requests his totals anyway, which corrects
  // them if the server has refused the thanks.
  careManager().handleThanksReply(!reply.wasRefused());
}
