#include "src/features/staff/partTime/ZupSendDataTraining.h"

#include "src/data/Account.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/features/staff/partTime/JobOffer.h"
#include "src/net/Request.h"
#include "src/platform/ZMPManagerAndroid.h"

void ZupSendDataTraining::callDataMyTrainingList(int type, int friendId) {
  Request request("mytlicense");
  if (type == ownJobs) request.addUserId();
  if (type == friendsJobs) request.addNumber(friendId);
  request.addDataAsEcho().send(ServerScript::social);
}

void ZupSendDataTraining::callDataTrainingBuy(int jobNumber) {
  Request("tlicenselearn").addUserId().addNumber(jobNumber).addDataAsEcho().sendOnce(ServerScript::social);
}

void ZupSendDataTraining::callDataTrainingOrder(const InvenTrainingInfo& job) {
  if (!job.row) return;
  const TrainingData& row = *job.row;
  const int ownerId = cFriendManager::GetInstance()->visitedUserId();
  // A damaged grade counts as 1.
  int reward = payOf(row, job.grade >= 1 && job.grade <= InvenTrainingInfo::bestGrade ? job.grade : 1);
  MessengerNotes& notes = *ZMPManagerAndroid::getInstance();
  // If the player has just sent the friend a message, the pay is doubled. Cancelling the message would have set
  // `m_msgStage` to `notOffered`.
  if (notes.m_msgStage == MessengerNotes::offered) {
    notes.m_msgStage = MessengerNotes::used;
    reward *= 2;
  }
  Request("trainingorder")
      .addUserId()
      .addNumber(ownerId)
      .addNumber(row.TrainningNum)
      .addNumber(row.RewardType)
      .addNumber(reward)
      .addNumber(row.Time)
      .addText(Account::current().nickname)
      .addText("Image_UI/phone/Pic_39x39/pic_none_32.png")  // a placeholder instead of the player's photo
      .addDataAsEcho()
      .sendOnce(ServerScript::social, "job " + std::to_string(row.TrainningNum) + " of " + std::to_string(ownerId));
}

void ZupSendDataTraining::callDataTrainingGreceipt(const TrainingRequest& sent) {
  Request("trainingreceipt")
      .addUserId()
      .addList(JsonList().addRow(sent.userId, sent.id, sent.rewardType, sent.reward))
      .addEcho(sent.userId, sent.number)
      .sendOnce(ServerScript::social);
}

void ZupSendDataTraining::callDataTrainingComplete(const TrainingRequest& received) {
  Request("trainingcomplete")
      .addUserId()
      .addList(JsonList().addRow(received.id, received.rewardType, received.reward))
      .addEcho(received.number)
      .sendOnce(ServerScript::social);
}
