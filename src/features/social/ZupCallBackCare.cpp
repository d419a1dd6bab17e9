#include "src/features/social/ZupCallBackCare.h"

#include "engine/Log.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/net/ZupCallBack.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/tellPlay.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

CCareMng& care() { return *CCareMng::sharedMng(); }

/// The friends who have cared leave their pictures on the furniture.
void showCarers(const Reply& rows, void (CCareMng::*add)(const CCareMng::tCareInfo&),
                void (CCareMng::*show)(Furniture&)) {
  for (const Reply row : rows) (care().*add)({row.at(0).asInt64(), row.at(1).asInt(), row.at(2).asText()});
  if (rows.size() == 0) return;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) (care().*show)(*piece);
}

void callBackCareList(const Reply& reply) {
  return isVisitingFriend() ? ZupCallBackCare::callBackFriendCareList(reply)
                            : ZupCallBackCare::callBackHomeCareList(reply);
}

const Replies replies({
    {"getcare", callBackCareList},
    {"setcare", ZupCallBackCare::callBackFriendCare},
    {"getcarereward", ZupCallBackCare::callBackHomeCareReward},
});

}  // namespace

void ZupCallBackCare::callBackHomeCareList(const Reply& reply) {
  if (!reply.ok() || !reply["data"].isList()) return;
  care().init();
  care().ClearBalloonList();
  care().ClearProfileList();
  care().ClearCareHomeList();
  showCarers(reply["data"], &CCareMng::addHomeCareInfo, &CCareMng::addProfileWithKind);
}

void ZupCallBackCare::callBackFriendCareList(const Reply& reply) {
  if (!reply.ok() || !reply["data"].isList()) return;
  care().init();
  care().ClearProfileList();
  care().clearFriendCareInfo();
  showCarers(reply["data"], &CCareMng::addFriendCareInfo, &CCareMng::addFriendProfileWithKind);
  // They tell whether the player has cared here today.
  ZupSendDataSocial::callFriends();
}

void ZupCallBackCare::callBackFriendCare(const Reply& reply) {
  constexpr int failed = -1;
  const Reply rewards = reply["data"].at(1);
  // The balloon waits until it hears something.
  if (!reply.ok() || rewards.size() == 0) return care().setCareResult(failed, reply.code());
  for (const Reply reward : rewards) care().setCareResult(reward.at(0).asInt(), reward.at(2).asInt());

  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownMemberNo);
  if (owner) owner->strCareTime = reply["sdata"]["dttm"].asText().substr(0, 6);
  QuestBook& quests = *QuestBook::getInstance();
  if (quests.IsLiveQuestKind(QuestKind::friendCaredFor)) quests.Change_Quest_Value(QuestKind::friendCaredFor, 0, 1);
}

void ZupCallBackCare::callBackHomeCareReward(const Reply& reply) {
  if (!reply.ok()) return;
  for (const Reply reward : reply["data"].at(0))
    logLine("care reward %d,%d,%d", reward.at(0).asInt(), reward.at(1).asInt(), reward.at(2).asInt());
}
