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

int gradeOf(int jobNumber) {
  const auto* own = jobInventory().get(jobNumber);
  return own ? own->grade : 0;
}

void reportRegisteredJob(int jobNumber) {
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::jobRegistered, jobNumber, 1);
}

void requestOwnJobs() {
  ZupSendDataTraining::callDataMyTrainingList(ZupSendDataTraining::ownJobs, ZupSendDataTraining::noFriend);
}
void reloadRequests() { ZupSendDataTraining::callDataTrainingOrderList(player().userId()); }

// The values of a row: [id, owner's user id, job, state, -, -, -, end of the work, reward type, reward]. The game
// doesn't use the values that a dash stands for.
void readSentRequests(const Reply& rows) {
  jobInventory().clearListSendRequestTraining();
  for (const Reply row : rows) {
    TrainingRequest request(row.at(2).asInt(), row.at(1).asInt());
    const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(request.userId);
    request.id = row.at(0).asText();
    // If the owner isn't a friend any more, the player is still paid for the work.
    request.memberNo = owner ? owner->memberNo : 0;
    request.nickname = owner ? owner->strNickName : "친구";
    request.state = row.at(3).asInt();
    request.endTime = row.at(7).asText();
    request.rewardType = row.at(8).asInt();
    request.reward = row.at(9).asInt();
    jobInventory().setSendRequest(request);
  }
}

// The values of a row: [id, user id of the friend who asks, job, state, -, -, -, end of the work, nickname, picture,
// reward type, reward, member number]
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

/// Returns the first request whose work is over and whose pay the player can still collect, or null. Such a request
/// is still `accepted`, or already has the state `stateAfterWork`. That is `finished` if a friend has worked for the
/// player, and `paidByOwner` if the player has worked for a friend.
const TrainingRequest* firstRequestWithPay(const TrainingInven::Requests& requests,
                                           TrainingRequest::State stateAfterWork) {
  const auto due = std::ranges::find_if(requests, [=](const TrainingRequest* request) {
    const bool isPayDue = request->state == TrainingRequest::accepted || request->state == stateAfterWork;
    return isPayDue && ZupUtility::calcRemainTimeForSec(request->endTime) <= 0;
  });
  return due == requests.end() ? nullptr : *due;
}

void announceDoneWork() {
  if (!PlayState::current().isShopInFront()) return;
  const TrainingRequest* received =
      firstRequestWithPay(jobInventory().getReceiveRequestList(), TrainingRequest::finished);
  const TrainingRequest* due =
      received ? received : firstRequestWithPay(jobInventory().getSendRequestList(), TrainingRequest::paidByOwner);
  if (!due) return;
  if (PlayState::current().isFriendListOpen) callIfOpen(&HudFriends::BackToGameFromFriendList, /*toShop=*/true);
  callIfOpen(&GameSceneUI::closeMenu);
  PopupTrainingReceipt::announceFinishedJob(
      received ? PopupTrainingReceipt::forOwner : PopupTrainingReceipt::forWorker, *due);
}

void announceNewRequests() {
  const auto isWaiting = [](const TrainingRequest* request) { return request->state == TrainingRequest::waiting; };
  PlayState& playState = PlayState::current();
  if (!playState.isShopInFront() || std::ranges::none_of(jobInventory().getReceiveRequestList(), isWaiting)) return;
  playState.isFriendAskingForJob = true;
  callIfOpen(&TrainingBubble::showTrainingPopup);
}

/// Call this when the player couldn't ask a friend for a job. If the job would have paid double because of a message
/// to the friend, the next request gets the double pay instead.
void keepDoublePay(int ownerId) {
  int& stage = platform().m_msgStage;
  // If there already is a request to this friend, that request has used the double pay.
  if (stage == MessengerNotes::used && !jobInventory().getSendRequestFriendTraining(ownerId))
    stage = MessengerNotes::offered;
}

void rewardJobRequest() {
  const int hearts = ZupRuleData::sharedData()->care_heart;
  ZupSendDataUser::callSaveActivityArray(/*gold=*/0, /*experience=*/0, /*beautyProducts=*/0, hearts,
                                         /*saveNow=*/false);
  PopupTrainingStart::onRequestSucceeded();
}

void failJobRequest(int ownerId) {
  keepDoublePay(ownerId);
  PopupTrainingStart::onRequestFailed();
}

/// If the player has asked a friend for a job, but the reply was lost, this is the friend's user id. Otherwise it is
/// 0. The next list of requests shows whether the friend has been asked.
int possiblyAskedFriendId = 0;
const ClearAtSignOut atSignOut([] { possiblyAskedFriendId = 0; });

void checkPossiblyAskedFriend() {
  const int ownerId = std::exchange(possiblyAskedFriendId, 0);
  if (ownerId > 0)
    jobInventory().getSendRequestFriendTraining(ownerId) ? rewardJobRequest() : failJobRequest(ownerId);
}

void refreshJobsScreen() { callIfOpen(&UITraining::setDPList); }

/// Reads who is working in the friend's shop.
void readFriendJobs(const Reply& rows) {
  // The rows are the same as in readReceivedRequests().
  constexpr int jobColumn = 2, pictureColumn = 9, memberNoColumn = 12;
  for (const Reply row : rows)
    jobInventory().setFriendTraining(row.at(jobColumn).asInt(), row.at(memberNoColumn).asInt64(),
                                     row.at(pictureColumn).asText());
  refreshJobsScreen();
}

/// While the jobs screen is open, the pay counts at once. Otherwise it drops into the shop.
void givePay(const Reply& pay) {
  const int gold = pay.at(1).asInt(), experience = pay.at(2).asInt();
  if (!findScreen<UITraining>()) return dropRewardInMiddle(gold, experience);
  if (gold > 0) player().addGold(gold);
  if (experience > 0) player().addEXP(experience);
}

/// Call this when the server has passed the player's answer on to the friend. If the jobs screen is open, this draws
/// its list again. Otherwise it loads the list, so that the shop shows the next friend's request.
void refreshAfterAnswer() {
  if (findScreen<UITraining>()) refreshJobsScreen();
  else reloadRequests();
}

/// Call this when the player's answer hasn't reached the friend. The list of requests says whether the friend is
/// still waiting.
void showAnswerFailed(const Reply& reply) {
  showRefusal(reply, "친구에게 대답하지 못했어요.");
  if (reply.wasRefused()) reloadRequests();
}

/// Tells the player that there was no pay. The pay is offered again when the next list of requests arrives.
void showPayFailed(const Reply& reply) { showRefusal(reply, "알바비를 받지 못했어요."); }

// `elementsNeeded`: a reply with fewer elements in "data" counts as lost. If a reply was lost, the function at the
// end of its row loads a list again. For "mytlicense", this is always the list of the player's own jobs, even if the
// lost reply was about a friend's shop.
const ReplyHandlers handlers({
    {"mytlicense", ZupCallBackTraining::callBackMyTrainingList, harmlessIfLost, requestOwnJobs},
    {"tlicenselearn", ZupCallBackTraining::callBackTrainingBuy, /*elementsNeeded=*/3},
    {"trainingorderlist", ZupCallBackTraining::callBackTrainingOrderList, harmlessIfLost},
    {"trainingorder", ZupCallBackTraining::callBackTrainingOrder, reloadRequests},
    {"trainingrefuse", ZupCallBackTraining::callBackTrainingRefuse, reloadRequests},
    {"trainingaccept", ZupCallBackTraining::callBackTrainingAccept, reloadRequests},
    {"trainingreceipt", ZupCallBackTraining::callBackTrainingGreceipt, /*elementsNeeded=*/3},
    {"trainingcomplete", ZupCallBackTraining::callBackTrainingComplete, /*elementsNeeded=*/3},
});

}  // namespace

void ZupCallBackTraining::callBackMyTrainingList(const Reply& reply) {
  if (!reply.ok()) return refreshJobsScreen();  // shows what is already known
  const int ownerId = reply.echo().at(0).asInt();
  const bool isOwn = ownerId == player().userId();
  if (!isOwn) jobInventory().clearListFriendTraining();  // some entries may name people who have finished their work
  for (const Reply job : reply["data"])
    if (isOwn) jobInventory().set(job.at(0).asInt(), job.at(1).asInt());
    else jobInventory().setFriend(job.at(0).asInt(), job.at(1).asInt());
  if (isOwn) callIfOpen(&UITraining::resetDPList);
  else ZupSendDataTraining::callDataTrainingOrderList(ownerId);
}

void ZupCallBackTraining::callBackTrainingBuy(const Reply& reply) {
  const int job = reply.echo().at(1).asInt();
  // The reply was lost, so the game loads the shop again. If the job has a grade after that, the server has
  // registered it.
  if (reply.isInDoubt())
    return afterResyncIfIncreased([=] { return gradeOf(job); }, [=](int) { reportRegisteredJob(job); });
  if (!reply.ok()) return showRefusal(reply, "알바를 등록하지 못했어요.");
  const Reply bought = reply["data"];  // [price, grade, kind of money]
  playEffect(ZupSoundManager::itemReceived);
  jobInventory().add(job, bought.at(1).asInt());
  Price{Money{bought.at(2).asInt()}, bought.at(0).asAmount()}.pay();
  refreshJobsScreen();
  reportRegisteredJob(job);
}

/// "data" contains three lists: the requests that the player has sent, those that the player has received, and the
/// friends who have no job for the player.
void ZupCallBackTraining::callBackTrainingOrderList(const Reply& reply) {
  GameScene* gameScene = ZupUtility::getGameScene();
  if (!reply.ok() || !reply["data"].isList()) return refreshJobsScreen();
  // The pop-ups about jobs would disturb the player now. This reply can be ignored, because the game requests the
  // list regularly while the player is in the shop.
  if (gameScene && (gameScene->getM_isRelocateMode() || gameScene->getGamePopupState() == inFront::dailySale)) return;
  const Reply received = reply["data"].at(1);
  if (reply.echo().at(0).asInt() != player().userId()) return readFriendJobs(received);

  readSentRequests(reply["data"].at(0));
  readReceivedRequests(received);
  player().friendsWithoutJobOffers.clear();
  for (const Reply user : reply["data"].at(2)) player().friendsWithoutJobOffers.push_back(user.asInt());
  if (!gameScene) return;
  checkPossiblyAskedFriend();
  announceDoneWork();
  refreshJobsScreen();
  callIfOpen(&UIStyleBook::resetDPList);
  announceNewRequests();
}

/// The echo contains the request's values: [player's user id, friend's user id, job, reward type, reward, ...].
void ZupCallBackTraining::callBackTrainingOrder(const Reply& reply) {
  const int askedFriendId = reply.echo().at(1).asInt();
  if (reply.wasRefused()) return failJobRequest(askedFriendId);
  if (reply.isInDoubt()) return void(possiblyAskedFriendId = askedFriendId);
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(askedFriendId);
  if (!owner) return;
  TrainingRequest request(reply.echo().at(2).asInt(), owner->nUserID);
  request.memberNo = owner->memberNo;
  request.nickname = owner->strNickName;
  request.rewardType = reply.echo().at(3).asInt();
  request.reward = reply.echo().at(4).asInt();
  jobInventory().setSendRequest(request);
  rewardJobRequest();
}

/// The third value in "data" is the request's id.
void ZupCallBackTraining::callBackTrainingRefuse(const Reply& reply) {
  if (!reply.ok()) return showAnswerFailed(reply);
  jobInventory().removeReceiveRequest(reply["data"].at(2).asText());
  refreshAfterAnswer();
}

/// The last two values in "data" are the request's id and the end of the work.
void ZupCallBackTraining::callBackTrainingAccept(const Reply& reply) {
  if (!reply.ok()) return showAnswerFailed(reply);
  jobInventory().AcceptTrain(reply["data"].at(2).asText(), TrainingRequest::accepted, reply["data"].at(3).asText());
  refreshAfterAnswer();
}

/// Called with the pay for the player's work in a friend's shop.
void ZupCallBackTraining::callBackTrainingGreceipt(const Reply& reply) {
  if (!reply.ok()) return showPayFailed(reply);
  givePay(reply["data"]);
  jobInventory().srRemove(reply.echo().at(1).asInt(), reply.echo().at(0).asInt());  // removes the sent request
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::jobPayCollected, 0, 1);
  reloadRequests();
}

/// Called with the pay for a friend's work in the player's shop.
void ZupCallBackTraining::callBackTrainingComplete(const Reply& reply) {
  if (!reply.ok()) return showPayFailed(reply);
  givePay(reply["data"]);
  jobInventory().rrRemove(reply.echo().at(0).asInt());  // removes the received request
  reloadRequests();
}
