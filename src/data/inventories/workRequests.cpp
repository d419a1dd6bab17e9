#include "src/data/inventories/workRequests.h"

#include "src/net/Request.h"

namespace {

/// If the player taps twice, only the first answer is sent.
void sendAnswer(int asker, const std::string& id, const char* requestName) {
  Request(requestName)
      .addUserId()
      .addNumber(asker)
      .addText(id)
      .sendOnce(ServerScript::social, "answer to job request " + id);
}

}  // namespace

void ZupSendDataStyleBook::callWorkCollect(int work, const std::vector<int>& rewardKinds) {
  JsonList entries;
  for (const int rewardKind : rewardKinds) entries.addRow(work, rewardKind);
  Request("workcollect").addUserId().addList(entries).addDataAsEcho().send(ServerScript::clerkwork);
}

void ZupSendDataTraining::callDataTrainingOrderList(int userId) {
  Request("trainingorderlist").addNumber(userId).addDataAsEcho().send(ServerScript::social);
}

void ZupSendDataTraining::callDataTrainingAccept(int asker, const std::string& id) {
  sendAnswer(asker, id, "trainingaccept");
}

void ZupSendDataTraining::callDataTrainingRefuse(int asker, const std::string& id) {
  sendAnswer(asker, id, "trainingrefuse");
}
