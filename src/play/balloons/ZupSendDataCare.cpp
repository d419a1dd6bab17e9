#include "src/play/balloons/ZupSendDataCare.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

void ZupSendDataCare::callHomeCareList() { Request("getcare").id().send(Procedure::pirko); }

void ZupSendDataCare::callFriendCareList() { Request("getcare").text(player().shownUserId).send(Procedure::pirko); }

void ZupSendDataCare::callFriendCare(int kind) {
  Request("setcare").id().text(player().shownUserId).text(std::to_string(kind)).send(Procedure::pirko);
}

void ZupSendDataCare::callHomeCareReward(const std::vector<Reward>& rewards) {
  JsonList pairs;
  for (const Reward& reward : rewards) pairs.row(reward.care, reward.isMaterial);
  Request("getcarereward").id().list(pairs).send(Procedure::pirko);
}
