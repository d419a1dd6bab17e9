#include "src/data/inventories/workRequests.h"

#include "src/net/Request.h"

namespace {

/// Sends only the first answer to a request, even if the player taps again.
void sendAnswer(int asker, const std::string& id, const char* mode) {
  Request(mode).userId().number(asker).text(id).sendOnce(Procedure::social, "answer to job request " + id);
}

}  // namespace

void ZupSendDataStyleBook::callWorkCollect(int work, const std::vector<int>& rewardKinds) {
  JsonList entries;
  for (const int rewardKind : rewardKinds) entries.addRow(work, rewardKind);
  Request("workcollect").userId().list(entries).echoData().send(Procedure::clerkwork);
}

void ZupSendDataTraining::callDataTrainingOrderList(int userId) {
  Request("trainingorderlist").number(userId).echoData().send(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingAccept(int asker, const std::string& id) {
  sendAnswer(asker, id, "trainingaccept");
}

void ZupSendDataTraining::callDataTrainingRefuse(int asker, const std::string& id) {
  sendAnswer(asker, id, "trainingrefuse");
}
