#include "src/features/staff/partTime/ZupSendDataTraining.h"

#include "src/data/Account.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/features/staff/partTime/JobOffer.h"
#include "src/net/Request.h"
#include "src/platform/ZMPManagerAndroid.h"

void ZupSendDataTraining::callDataMyTrainingList(int type, int userId) {
  Request request("mytlicense");
  if (type == 1) request.userId();
  if (type == 2) request.num(userId);
  request.echoData().send(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingBuy(int job) {
  Request("tlicenselearn").userId().num(job).echoData().sendOnce(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingOrder(const InvenTrainingInfo& job) {
  if (!job.row) return;
  const TrainingData& row = *job.row;
  const int owner = cFriendManager::GetInstance()->visitedUserId();
  int reward = payOf(row, job.grade >= 1 && job.grade <= InvenTrainingInfo::bestGrade ? job.grade : 1);
  MessengerNotes& notes = *ZMPManagerAndroid::getInstance();
  if (notes.m_msgStage == MessengerNotes::offered) {
    notes.m_msgStage = MessengerNotes::used;
    reward *= 2;
  }
  Request("trainingorder")
      .userId()
      .num(owner)
      .num(row.TrainningNum)
      .num(row.RewardType)
      .num(reward)
      .num(row.Time)
      .text(Account::current().nickname)
      .text("Image_UI/phone/Pic_39x39/pic_none_32.png")
      .echoData()
      .sendOnce(Procedure::social, "job " + std::to_string(row.TrainningNum) + " of " + std::to_string(owner));
}

void ZupSendDataTraining::callDataTrainingGreceipt(const TrainingRequest& sent) {
  Request("trainingreceipt")
      .userId()
      .list(JsonList().addRow(sent.userId, sent.id, sent.rewardType, sent.reward))
      .echo(sent.userId, sent.number)
      .sendOnce(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingComplete(const TrainingRequest& received) {
  Request("trainingcomplete")
      .userId()
      .list(JsonList().addRow(received.id, received.rewardType, received.reward))
      .echo(received.number)
      .sendOnce(Procedure::social);
}
