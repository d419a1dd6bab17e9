#include "src/features/staff/partTime/ZupSendDataTraining.h"

#include "src/data/Account.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/features/staff/partTime/JobOffer.h"
#include "src/net/Request.h"
#include "src/platform/ZMPManagerAndroid.h"

void ZupSendDataTraining::callDataMyTrainingList(int type, int friendId) {
  Request request("mytlicense");
  if (type == ownJobs) request.userId();
  if (type == friendsJobs) request.number(friendId);
  request.echoData().send(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingBuy(int jobNumber) {
  Request("tlicenselearn").userId().number(jobNumber).echoData().sendOnce(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingOrder(const InvenTrainingInfo& job) {
  if (!job.row) return;
  const TrainingData& row = *job.row;
  const int owner = cFriendManager::GetInstance()->visitedUserId();
  // A damaged grade counts as 1.
  int reward = payOf(row, job.grade >= 1 && job.grade <= InvenTrainingInfo::bestGrade ? job.grade : 1);
  MessengerNotes& notes = *ZMPManagerAndroid::getInstance();
  if (notes.m_msgStage == MessengerNotes::offered) {  // the player has sent the friend a message
    notes.m_msgStage = MessengerNotes::used;
    reward *= 2;
  }
  Request("trainingorder")
      .userId()
      .number(owner)
      .number(row.TrainningNum)
      .number(row.RewardType)
      .number(reward)
      .number(row.Time)
      .text(Account::current().nickname)
      .text("Image_UI/phone/Pic_39x39/pic_none_32.png")
      .echoData()
      .sendOnce(Procedure::social, "job " + std::to_string(row.TrainningNum) + " of " + std::to_string(owner));
}

/// Requests the pay for the player's work in a friend's shop.
void ZupSendDataTraining::callDataTrainingGreceipt(const TrainingRequest& sent) {
  Request("trainingreceipt")
      .userId()
      .list(JsonList().addRow(sent.userId, sent.id, sent.rewardType, sent.reward))
      .echo(sent.userId, sent.number)
      .sendOnce(Procedure::social);
}

/// Requests the pay for a friend's work in the player's shop.
void ZupSendDataTraining::callDataTrainingComplete(const TrainingRequest& received) {
  Request("trainingcomplete")
      .userId()
      .list(JsonList().addRow(received.id, received.rewardType, received.reward))
      .echo(received.number)
      .sendOnce(Procedure::social);
}
