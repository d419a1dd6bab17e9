#include "src/play/balloons/ZupSendDataCare.h"

#include "src/data/cFriendManager.h"
#include "src/net/Request.h"

namespace {

std::string visited() { return std::to_string(cFriendManager::GetInstance()->visitedUserId()); }

}  // namespace

void ZupSendDataCare::callHomeCareList() { Request("getcare").userId().send(Procedure::pirko); }

void ZupSendDataCare::callFriendCareList() { Request("getcare").text(visited()).send(Procedure::pirko); }

void ZupSendDataCare::callFriendCare(int kind) {
  Request("setcare").userId().text(visited()).text(std::to_string(kind)).send(Procedure::pirko);
}

void ZupSendDataCare::callHomeCareReward(const std::vector<CareReward>& rewards) {
  JsonList pairs;
  for (const CareReward& reward : rewards) pairs.addRow(reward.careId, reward.isBeautyProducts);
  Request("getcarereward").userId().list(pairs).send(Procedure::pirko);
}
