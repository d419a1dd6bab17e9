#include "src/features/licence/work/ZupCallBackStyleBook.h"

#include <algorithm>
#include <map>
#include <utility>
#include <vector>

#include "src/app/ClearAtSignOut.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/licence/work/ZupSendDataStyleBook.h"
#include "src/net/ZupCallBack.h"
#include "src/play/ActivitySave.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/ui/messages/refusal.h"
#include "src/world/people/GCharacterManager.h"

namespace {

/// Updates the time between two new customers, which depends on the player's level and the shop's decoration.
void updateCustomerInterval() { player().setM_createClientTime(player().getTimeForNewGuest()); }

WorkData readWork(const Reply& row) {
  constexpr int maxCustomers = 1000;  // a limit for wrong replies, higher than any real amount
  WorkData work;
  work.nWorkID = row.at(0).asInt();
  work.nClerkID = row.at(1).asInt();
  work.nLicenseID = row.at(2).asInt();
  work.nGold = row.at(3).asAmount();
  work.nClerkExp = row.at(4).asAmount();
  work.nWorkCount = std::min(row.at(5).asAmount(), maxCustomers);
  for (size_t i = 0; i < work.collectStates.size(); ++i) work.collectStates[i] = row.at(6).at(i).asAmount();
  work.strStartTime = row.at(7).asText();
  work.isDoneByCash = row.at(8).asInt() == 1;
  work.unitTime = WorkData::unknownUnitTime;
  return work;
}

void updateServerTime(const Reply& serverData) {
  const std::string now = serverData["dttm"].asText();
  if (now.empty()) return;
  player().serverTime = now;
  player().MakeTotalSec();  // sets the game's clock
}

constexpr char workRefusedText[] = "점원에게 일을 시키지 못했어요.",
               productsKeptText[] = "미용 재료는 그대로예요. 다시 시켜 주세요.";

/// Lets the clerk begin, and requests a notification for the time when the work will be finished.
void startClerk(const WorkData& work) {
  const GameScene* gameScene = ZupUtility::getGameScene();
  if (!gameScene) return;
  for (const Clerk& clerk : Shop::shown().clerks)
    if (clerk.id == work.nClerkID) ZupSendDataUser::callSetPushclerkwork(work.unitTime * work.nWorkCount, clerk.name);
  GCharacterManager::sharedManager()->giveWork(work.nClerkID, work.nLicenseID, work.nWorkCount);
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::clerkWorkBegun, work.nLicenseID, 1);
}

/// Starts new work, and subtracts the beauty products that it costs. From now on every clerk needs longer for a
/// customer, because one more clerk shares the customers.
void beginWork(WorkData work, int beautyProducts) {
  WorkInven& list = *WorkInven::getInstance();
  work.unitTime = list.getUnitTime(/*additionalWorkCount=*/1);
  work.isNew = true;
  player().addM_BMP(-beautyProducts);
  list.work_one_time_update(work.unitTime);  // the seconds that each customer takes now
  list.m_bListLoaded = true;                 // otherwise the next list from the server would add this work again
  list.work_add(work);
  list.storeUnitTimes();
  // A list of clerks without this licence may have arrived since the order.
  Shop::shown().setLicense(work.nClerkID, work.nLicenseID);
  startClerk(work);
}

/// Rewards for finished work that the player has requested, but that the server hasn't confirmed. Each is a pair of a
/// work's id and a WorkData::Kind. If the server has paid and only its reply was lost, it refuses every further
/// request. So the next list of work decides whether the server has paid.
std::vector<std::pair<int, int>> unconfirmedRewards;
const ClearAtSignOut rewardsAtSignOut([] { unconfirmedRewards.clear(); });

void confirmReward(int workId, int rewardKind, int gold, int experience) {
  WorkInven::getInstance()->work_ClerkCollectEnd(workId, rewardKind, gold, experience);
  // Gold is collected at the furniture, experience at the clerk.
  CIconCollectingMng::sharedMng()->handleReply(workId, rewardKind,
                                               rewardKind == WorkData::experienceAtClerk ? experience : gold);
}

void rejectReward(int workId, int rewardKind) {
  WorkInven::getInstance()->work_ClerkCollectRefused(workId, rewardKind);
  CIconCollectingMng::sharedMng()->handleReply(workId, rewardKind, {});
}

/// The server's list contains a work until everything has been paid for it.
bool isUnpaid(const Reply& workList, int workId, int rewardKind) {
  for (const Reply row : workList)
    if (const WorkData work = readWork(row); work.nWorkID == workId)
      return work.collectStates.at(rewardKind) != WorkData::collected;
  return false;
}

void resolveUnconfirmedRewards(const Reply& workList) {
  for (const auto& [workId, rewardKind] : std::exchange(unconfirmedRewards, {})) {
    const WorkData* work = WorkInven::getInstance()->work_get(workId);
    if (work && !isUnpaid(workList, workId, rewardKind))
      confirmReward(workId, rewardKind, work->nGold, work->nClerkExp);
    else rejectReward(workId, rewardKind);
  }
}

/// New work for which there was no usable reply: the clerk's id, and the beauty products that the work costs.
std::map<int, int> newWorkInDoubt;
const ClearAtSignOut ordersAtSignOut([] { newWorkInDoubt.clear(); });

/// Returns whether the server's list contains unfinished work for that clerk, which means that the server has
/// accepted the new work. If the clerk hasn't begun it in the shop yet, begins it.
bool resolveNewWork(int clerkId, int beautyProducts, const Reply& workList) {
  const WorkData* currentWork = WorkInven::getInstance()->work_get_live(clerkId);
  for (const Reply row : workList) {
    const WorkData work = readWork(row);
    // Skips the work of other clerks, and older work of this clerk. The player has already collected the experience
    // for older work, because otherwise the clerk couldn't get new work.
    if (work.nClerkID != clerkId || work.collectStates[WorkData::experienceAtClerk] != WorkData::notOffered) continue;
    if (!currentWork || currentWork->nWorkID != work.nWorkID) beginWork(work, beautyProducts);
    return true;
  }
  return false;
}

const ClearAtSignOut listAtSignOut([] { WorkInven::getInstance()->isListRefused = false; });

constexpr auto requestWorkList = &ZupSendDataStyleBook::callDataStyleBookWorkList;

/// The handler of each reply. A number is the minimum length of its "data". `harmlessIfLost` and the last function
/// say what to do if the reply gets lost (see net/ZupCallBack.h).
const ReplyHandlers handlers({{"workset", ZupCallBackStyleBook::callBackStyleBookOrder, 1, requestWorkList},
                              {"worklistnew", ZupCallBackStyleBook::callBackStyleBookWorkList, harmlessIfLost,
                               requestWorkList},
                              {"workcollect", ZupCallBackStyleBook::callBackWorkCollect, 2, requestWorkList},
                              {"workdoneinstant", ZupCallBackStyleBook::callBackWorkDoneInstant, 3}});

}  // namespace

void ZupCallBackStyleBook::processForStyleBookWorkListNew(const Reply& workList) {
  updateCustomerInterval();  // the shop's decoration may have changed since the last update
  WorkInven& list = *WorkInven::getInstance();
  if (workList.size() == 0 || list.m_bListLoaded) return;
  for (const Reply row : workList) {
    const WorkData work = readWork(row);
    if (work.nWorkID < 1) continue;
    list.work_add(work);
    list.m_bListLoaded = true;
  }
}

void ZupCallBackStyleBook::callBackStyleBookOrder(const Reply& reply) {
  updateCustomerInterval();
  const Reply data = reply["data"];
  const Reply order = reply.echo();
  if (!reply.ok()) {
    const int clerkId = order.at(1).asInt();
    // The style book has already given the clerk the new licence. This restores the old one.
    Shop::shown().setLicense(clerkId, WorkInven::getInstance()->work_get_License(clerkId));
    if (reply.isInDoubt()) newWorkInDoubt[clerkId] = order.at(4).asAmount();
    return showRefusal(reply, workRefusedText, productsKeptText);
  }
  updateServerTime(reply["sdata"]);
  WorkData work;
  work.nWorkID = data.at(0).asInt();
  work.nClerkID = order.at(1).asInt();
  work.nLicenseID = order.at(2).asInt();
  work.nGold = data.at(1).asAmount();
  work.nClerkExp = data.at(2).asAmount();
  work.nWorkCount = order.at(3).asAmount();
  work.strStartTime = data.at(5).asText();
  beginWork(work, data.at(4).asAmount());
}

void ZupCallBackStyleBook::callBackStyleBookWorkList(const Reply& reply) {
  if (!reply.ok()) return void(WorkInven::getInstance()->isListRefused = true);  // the list will be requested again
  const auto inDoubt = std::exchange(newWorkInDoubt, {});
  if (isVisitingFriend())
    return unconfirmedRewards.clear();  // the list is about the player's own clerks, not the friend's
  const Reply workList = reply["data"];
  // The functions below make up for lost replies: they change the player's gold, experience and beauty products. But
  // the server may have sent new totals in the meantime, which already include these changes. So the totals are
  // requested again, to correct what was counted twice.
  if (!inDoubt.empty() || !unconfirmedRewards.empty()) ZupSendDataUser::requestTotals();
  bool areAllAccepted = true;
  for (const auto& [clerkId, beautyProducts] : inDoubt)
    areAllAccepted &= resolveNewWork(clerkId, beautyProducts, workList);
  if (!areAllAccepted) showRefusal(workRefusedText, productsKeptText);
  resolveUnconfirmedRewards(workList);
  const bool wasLoaded = WorkInven::getInstance()->m_bListLoaded;
  processForStyleBookWorkListNew(workList);
  const bool isFirstList = WorkInven::getInstance()->m_bListLoaded && !wasLoaded;
  // After the server had refused the list, the clerks came into the shop without work. They are loaded again, so that
  // they begin their work.
  if (std::exchange(WorkInven::getInstance()->isListRefused, false) && isFirstList)
    PlayHost::current().requestClerks();
}

void ZupCallBackStyleBook::callBackWorkCollect(const Reply& reply) {
  const Reply reward = reply.echo().at(1).at(0);
  const int workId = reward.at(0).asInt();
  const int rewardKind = reward.at(1).asInt();
  if (reply.ok())
    return confirmReward(workId, rewardKind, reply["data"].at(0).asAmount(), reply["data"].at(1).asAmount());
  if (!WorkInven::getInstance()->work_get(workId))
    return rejectReward(workId, rewardKind);  // the game doesn't know this work, so it can't look it up in a list
  unconfirmedRewards.emplace_back(workId, rewardKind);
  if (reply.wasRefused()) requestWorkList();
}

void ZupCallBackStyleBook::callBackWorkDoneInstant(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, "일을 바로 끝내지 못했어요.", "캐시는 그대로예요. 다시 시도해 주세요.");
  const Reply data = reply["data"];
  if (WorkInven::getInstance()->work_SetDoneByCash(data.at(0).asInt(), data.at(1).asInt()))
    player().reduceCash(data.at(2).asAmount());
}
