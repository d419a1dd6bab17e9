#include "src/data/inventories/workRequests.h"

#include "src/net/Request.h"

namespace {

/// Answers a friend's request for a part-time job. Only the first answer is sent, even if the player taps again.
void sendAnswer(int asker, const std::string& id, const char* requestName) {
  Request(requestName)
      .addUserId()
      .addNumber(asker)
      .addText(id)
      .sendOnce(Procedure::social, "answer to job request " + id);
}

}  // namespace

void ZupSendDataStyleBook::callWorkCollect(int work, const std::vector<int>& rewardKinds) {
  JsonList entries;
  for (const int rewardKind : rewardKinds) entries.addRow(work, rewardKind);
  Request("workcollect").addUserId().addList(entries).addDataAsEcho().send(Procedure::clerkwork);
}

void ZupSendDataTraining::callDataTrainingOrderList(int userId) {
  Request("trainingorderlist").addNumber(userId).addDataAsEcho().send(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingAccept(int asker, const std::string& id) {
  sendAnswer(asker, id, "trainingaccept");
}

void ZupSendDataTraining::callDataTrainingRefuse(int asker, const std::string& id) {
  sendAnswer(asker, id, "trainingrefuse");
}
