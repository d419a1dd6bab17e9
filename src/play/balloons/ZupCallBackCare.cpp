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

void callBackCareList(const Reply& reply) {
  return isVisitingFriend() ? ZupCallBackCare::callBackFriendCareList(reply)
                            : ZupCallBackCare::callBackHomeCareList(reply);
}

void showHelpers(const Reply& rows) {
  std::vector<CCareMng::tCareInfo> helpers;
  for (const Reply row : rows) helpers.push_back({row.at(0).asInt64(), row.at(1).asInt(), row.at(2).asText()});
  careManager().showHelpers(helpers);
}

// `answered`: the request is repeated until there is any usable reply, even a refusal.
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
  const Reply rewards = reply["data"].at(1);
  const Reply reward = rewards.at(rewards.size() - 1);  // the list normally contains only one
  constexpr size_t kindIndex = 0, amountIndex = 2;
  const Reward kind = reward.at(kindIndex).asInt() == gold ? Reward::gold : Reward::bonusProducts;
  if (!careManager().setCareResult(kind, reply.ok() ? reward.at(amountIndex).asInt() : 0)) return;

  constexpr size_t yymmddLength = 6;
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
  if (owner) owner->strCareTime = reply["sdata"]["dttm"].asText().substr(0, yymmddLength);
  QuestBook& quests = *QuestBook::getInstance();
  if (quests.IsLiveQuestKind(QuestKind::friendCaredFor)) quests.Change_Quest_Value(QuestKind::friendCaredFor, 0, 1);
}

void ZupCallBackCare::callBackHomeCareReward(const Reply& reply) {
  // If it is unknown whether the server has accepted the thanks, the player keeps the rewards. The game asks for his
  // totals by itself.
  careManager().setThanksResult(!reply.wasRefused());
}
