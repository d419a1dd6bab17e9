#include "src/data/inventories/workRequests.h"

#include "src/net/Request.h"

void ZupSendDataStyleBook::callWorkCollect(int work, const std::vector<int>& values) {
  JsonList entries;
  for (const int value : values) entries.row(work, value);
  Request("workcollect").id().list(entries).echoData().send(Procedure::clerkwork);
}

void ZupSendDataTraining::callDataTrainingOrderList(int userId) {
  Request("trainingorderlist").num(userId).echoData().send(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingAccept(int asker, const std::string& id) {
  Request("trainingaccept").id().num(asker).text(id).send(Procedure::social);
}

void ZupSendDataTraining::callDataTrainingRefuse(int asker, const std::string& id) {
  Request("trainingrefuse").id().num(asker).text(id).send(Procedure::social);
}
