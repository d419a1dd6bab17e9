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

CCareMng& care() { return *CCareMng::sharedMng(); }

void callBackCareList(const Reply& reply) {
  return isVisitingFriend() ? ZupCallBackCare::callBackFriendCareList(reply)
                            : ZupCallBackCare::callBackHomeCareList(reply);
}

void showCarers(const Reply& rows) {
  std::vector<CCareMng::tCareInfo> carers;
  for (const Reply row : rows) carers.push_back({row.at(0).asInt64(), row.at(1).asInt(), row.at(2).asText()});
  care().showCarers(carers);
}

const Replies replies({
    {"getcare", callBackCareList, harmless, ZupSendDataCare::callHomeCareList, Replies::answered},
    {"setcare", ZupCallBackCare::callBackFriendCare, harmless},
    {"getcarereward", ZupCallBackCare::callBackHomeCareReward},
});

}  // namespace

void ZupCallBackCare::callBackHomeCareList(const Reply& reply) {
  if (reply.ok() && reply["data"].isList()) showCarers(reply["data"]);
}

void ZupCallBackCare::callBackFriendCareList(const Reply& reply) {
  if (!reply.ok() || !reply["data"].isList()) return;
  showCarers(reply["data"]);
  // The friend list tells whether the player has already cared for this shop today.
  ZupSendDataSocial::callFriends();
}

void ZupCallBackCare::callBackFriendCare(const Reply& reply) {
  enum { gold = 1 };
  const Reply rewards = reply["data"].at(1);
  const Reply reward = rewards.at(rewards.size() - 1);  // the last one counts
  constexpr size_t kindIndex = 0, amountIndex = 2;
  const Reward kind = reward.at(kindIndex).asInt() == gold ? Reward::gold : Reward::foundProducts;
  if (!care().setCareResult(kind, reply.ok() ? reward.at(amountIndex).asInt() : 0)) return;

  constexpr size_t yymmddLength = 6;
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownMemberNo);
  if (owner) owner->strCareTime = reply["sdata"]["dttm"].asText().substr(0, yymmddLength);
  QuestBook& quests = *QuestBook::getInstance();
  if (quests.IsLiveQuestKind(QuestKind::friendCaredFor)) quests.Change_Quest_Value(QuestKind::friendCaredFor, 0, 1);
}

void ZupCallBackCare::callBackHomeCareReward(const Reply& reply) { care().setThanksResult(!reply.wasRefused()); }
