#include "src/play/balloons/ZupSendDataCare.h"

#include "src/data/cFriendManager.h"
#include "src/net/Request.h"

namespace {

std::string visited() { return std::to_string(cFriendManager::GetInstance()->visitedUserId()); }

}  // namespace

void ZupSendDataCare::callHomeCareList() { Request("getcare").id().send(Procedure::pirko); }

void ZupSendDataCare::callFriendCareList() { Request("getcare").text(visited()).send(Procedure::pirko); }

void ZupSendDataCare::callFriendCare(int kind) {
  Request("setcare").id().text(visited()).text(std::to_string(kind)).send(Procedure::pirko);
}

void ZupSendDataCare::callHomeCareReward(const std::vector<Reward>& rewards) {
  JsonList pairs;
  for (const Reward& reward : rewards) pairs.row(reward.care, reward.isMaterial);
  Request("getcarereward").id().list(pairs).send(Procedure::pirko);
}
