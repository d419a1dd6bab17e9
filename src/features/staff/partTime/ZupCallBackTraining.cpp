#include "src/features/staff/partTime/ZupCallBackTraining.h"

#include <algorithm>
#include <utility>

#include "src/app/ClearAtSignOut.h"
#include "src/data/PlayState.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/applyTotals.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/serverTime.h"
#include "src/features/licence/work/UIStyleBook.h"
#include "src/features/staff/partTime/PopupTrainingReceipt.h"
#include "src/features/staff/partTime/PopupTrainingStart.h"
#include "src/features/staff/partTime/UITraining.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/ActivitySave.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/play/resyncShop.h"
#include "src/ui/messages/refusal.h"

namespace {

TrainingInven& jobInventory() { return *TrainingInven::getInstance(); }

int gradeOf(int job) {
  const auto* own = jobInventory().get(job);
  return own ? own->grade : 0;
}

void reportBought(int job) { QuestBook::getInstance()->Change_Quest_Value(QuestKind::jobBought, job, 1); }

void requestOwnJobs() { ZupSendDataTraining::callDataMyTrainingList(1, -1); }
void reloadRequests() { ZupSendDataTraining::callDataTrainingOrderList(player().userId()); }

// [id, owner's user id, job, state, -, -, -, end of the work, reward type, reward]
void readSentRequests(const Reply& rows) {
  jobInventory().clearListSendRequestTraining();
  for (const Reply row : rows) {
    TrainingRequest request(row.at(2).asInt(), row.at(1).asInt());
    const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(request.userId);
    request.id = row.at(0).asText();
    // The player is still paid for the work if the owner isn't a friend any more.
    request.memberNo = owner ? owner->memberNo : 0;
    request.nickname = owner ? owner->strNickName : "친구";
    request.state = row.at(3).asInt();
    request.endTime = row.at(7).asText();
    request.rewardType = row.at(8).asInt();
    request.reward = row.at(9).asInt();
    jobInventory().setSendRequest(request);
  }
}

// [id, asker's user id, job, state, -, -, -, end of the work, nickname, picture, reward type, reward, member]
void readReceivedRequests(const Reply& rows) {
  jobInventory().clearListReceiveRequestTraining();
  for (const Reply row : rows) {
    TrainingRequest request(row.at(2).asInt(), row.at(1).asInt());
    request.id = row.at(0).asText();
    request.state = row.at(3).asInt();
    request.endTime = row.at(7).asText();
    request.nickname = row.at(8).asText();
    request.picture = row.at(9).asText();
    request.rewardType = row.at(10).asInt();
    request.reward = row.at(11).asInt();
    request.memberNo = row.at(12).asInt64();
    jobInventory().setReceiveRequest(request);
  }
}

/// The first request whose work is finished but not paid yet, or null. `unpaid` is the state in which the pay is due.
/// It is different for sent and received requests.
const TrainingRequest* firstDue(const TrainingInven::Requests& requests, TrainingRequest::State unpaid) {
  const auto due = std::ranges::find_if(requests, [=](const TrainingRequest* request) {
    const bool isUnpaid = request->state == TrainingRequest::accepted || request->state == unpaid;
    return isUnpaid && ZupUtility::calcRemainTimeForSec(request->endTime) <= 0;
  });
  return due == requests.end() ? nullptr : *due;
}

void announceDoneWork() {
  if (!PlayState::current().isShopInFront()) return;
  const TrainingRequest* received = firstDue(jobInventory().getReceiveRequestList(), TrainingRequest::finished);
  const TrainingRequest* due =
      received ? received : firstDue(jobInventory().getSendRequestList(), TrainingRequest::paid);
  if (!due) return;
  if (PlayState::current().isFriendListOpen) callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  callIfOpen(&GameSceneUI::closeMenu);
  PopupTrainingReceipt::open(received ? PopupTrainingReceipt::forOwner : PopupTrainingReceipt::forWorker, *due);
}

void announceNewRequests() {
  const auto isWaiting = [](const TrainingRequest* request) { return request->state == TrainingRequest::waiting; };
  PlayState& now = PlayState::current();
  if (!now.isShopInFront() || std::ranges::none_of(jobInventory().getReceiveRequestList(), isWaiting)) return;
  now.isTrainingPending = true;
  callIfOpen(&TrainingBubble::showTrainingPopup);
}

/// Call this when the request for a job has failed. If a message to the friend would have doubled its pay, the next
/// request gets the double pay instead.
void keepDoublePay(int owner) {
  int& stage = platform().m_msgStage;
  if (stage == MessengerNotes::used && !jobInventory().getSendRequestFriendTraining(owner))
    stage = MessengerNotes::offered;
}

void rewardJobRequest() {
  ZupSendDataUser::callSaveActivityArray(0, 0, 0, ZupRuleData::sharedData()->care_heart, false);
  PopupTrainingStart::onRequestSucceeded();
}

void failJobRequest(int owner) {
  keepDoublePay(owner);
  PopupTrainingStart::onRequestFailed();
}

/// The user id of the friend whom the player has asked for a job, if there was no usable reply. Otherwise 0. The next
/// list of requests shows whether the friend has been asked.
int friendInDoubt = 0;
const ClearAtSignOut atSignOut([] { friendInDoubt = 0; });

void resolveDoubt() {
  const int owner = std::exchange(friendInDoubt, 0);
  if (owner > 0) jobInventory().getSendRequestFriendTraining(owner) ? rewardJobRequest() : failJobRequest(owner);
}

void refreshScreen() { callIfOpen(&UITraining::setDPList); }

void readFriendJobs(const Reply& rows) {
  for (const Reply row : rows)
    jobInventory().setFriendTraining(row.at(2).asInt(), row.at(12).asInt64(), row.at(9).asText());
  refreshScreen();
}

/// Gives the player the pay. On the jobs screen it counts at once. Otherwise it drops into the shop.
void givePay(const Reply& pay) {
  const int gold = pay.at(1).asInt(), experience = pay.at(2).asInt();
  if (!findScreen<UITraining>()) return dropReward(gold, experience);
  if (gold > 0) player().addGold(gold);
  if (experience > 0) player().addEXP(experience);
}

void showAnswered() {
  if (findScreen<UITraining>()) refreshScreen();
  else reloadRequests();
}

/// The player's answer hasn't reached the friend. The list of requests says whether the friend is still waiting.
void showAnswerFailed(const Reply& reply) {
  showRefusal(reply, "친구에게 대답하지 못했어요.");
  if (reply.wasRefused()) reloadRequests();
}

/// The pay is offered again after the next list of requests.
void showPayFailed(const Reply& reply) { showRefusal(reply, "알바비를 받지 못했어요."); }

const Replies replies({
    {"mytlicense", ZupCallBackTraining::callBackMyTrainingList, harmless, requestOwnJobs},
    {"tlicenselearn", ZupCallBackTraining::callBackTrainingBuy, 3},
    {"trainingorderlist", ZupCallBackTraining::callBackTrainingOrderList, harmless},
    {"trainingorder", ZupCallBackTraining::callBackTrainingOrder, reloadRequests},
    {"trainingrefuse", ZupCallBackTraining::callBackTrainingRefuse, reloadRequests},
    {"trainingaccept", ZupCallBackTraining::callBackTrainingAccept, reloadRequests},
    {"trainingreceipt", ZupCallBackTraining::callBackTrainingGreceipt, 3},
    {"trainingcomplete", ZupCallBackTraining::callBackTrainingComplete, 3},
});

}  // namespace

void ZupCallBackTraining::callBackMyTrainingList(const Reply& reply) {
  if (!reply.ok()) return refreshScreen();  // shows what is already known
  const int owner = reply.echo().at(0).asInt();
  const bool isOwn = owner == player().userId();
  if (!isOwn) jobInventory().clearListFriendTraining();  // old entries may say that somebody still works there
  for (const Reply job : reply["data"])
    if (isOwn) jobInventory().set(job.at(0).asInt(), job.at(1).asInt());
    else jobInventory().setFriend(job.at(0).asInt(), job.at(1).asInt());
  if (isOwn) callIfOpen(&UITraining::resetDPList);
  else ZupSendDataTraining::callDataTrainingOrderList(owner);
}

void ZupCallBackTraining::callBackTrainingBuy(const Reply& reply) {
  const int job = reply.echo().at(1).asInt();
  if (reply.isInDoubt()) return afterResyncIfMore([=] { return gradeOf(job); }, [=](int) { reportBought(job); });
  if (!reply.ok()) return showRefusal(reply, "알바를 등록하지 못했어요.");
  const Reply bought = reply["data"];
  playEffect(ZupSoundManager::bought);
  jobInventory().add(job, bought.at(1).asInt());
  Price{Money{bought.at(2).asInt()}, bought.at(0).asAmount()}.pay();
  refreshScreen();
  reportBought(job);
}

void ZupCallBackTraining::callBackTrainingOrderList(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!reply.ok() || !reply["data"].isList()) return refreshScreen();
  if (play && (play->getM_isRelocateMode() || play->getGamePopupState() == inFront::dailySale)) return;
  const Reply received = reply["data"].at(1);
  if (reply.echo().at(0).asInt() != player().userId()) return readFriendJobs(received);

  readSentRequests(reply["data"].at(0));
  readReceivedRequests(received);
  player().friendsWithoutJobs.clear();
  for (const Reply user : reply["data"].at(2)) player().friendsWithoutJobs.push_back(user.asInt());
  if (!play) return;
  resolveDoubt();
  announceDoneWork();
  refreshScreen();
  callIfOpen(&UIStyleBook::resetDPList);
  announceNewRequests();
}

void ZupCallBackTraining::callBackTrainingOrder(const Reply& reply) {
  const int asked = reply.echo().at(1).asInt();
  if (reply.wasRefused()) return failJobRequest(asked);
  if (reply.isInDoubt()) return void(friendInDoubt = asked);
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(asked);
  if (!owner) return;
  TrainingRequest request(reply.echo().at(2).asInt(), owner->nUserID);
  request.memberNo = owner->memberNo;
  request.nickname = owner->strNickName;
  request.rewardType = reply.echo().at(3).asInt();
  request.reward = reply.echo().at(4).asInt();
  jobInventory().setSendRequest(request);
  rewardJobRequest();
}

void ZupCallBackTraining::callBackTrainingRefuse(const Reply& reply) {
  if (!reply.ok()) return showAnswerFailed(reply);
  jobInventory().removeReceiveRequest(reply["data"].at(2).asText());
  showAnswered();
}

void ZupCallBackTraining::callBackTrainingAccept(const Reply& reply) {
  if (!reply.ok()) return showAnswerFailed(reply);
  jobInventory().AcceptTrain(reply["data"].at(2).asText(), TrainingRequest::accepted, reply["data"].at(3).asText());
  showAnswered();
}

void ZupCallBackTraining::callBackTrainingGreceipt(const Reply& reply) {
  if (!reply.ok()) return showPayFailed(reply);
  givePay(reply["data"]);
  jobInventory().srRemove(reply.echo().at(1).asInt(), reply.echo().at(0).asInt());
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::jobPaid, 0, 1);
  reloadRequests();
}

void ZupCallBackTraining::callBackTrainingComplete(const Reply& reply) {
  if (!reply.ok()) return showPayFailed(reply);
  givePay(reply["data"]);
  jobInventory().rrRemove(reply.echo().at(0).asInt());
  reloadRequests();
}
