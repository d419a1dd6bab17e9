#include "src/play/balloons/ZupSendDataCare.h"

#include "src/data/cFriendManager.h"
#include "src/net/Request.h"

namespace {

std::string visited() { return std::to_string(cFriendManager::GetInstance()->visitedUserId()); }

}  // namespace

void ZupSendDataCare::callHomeCareList() { Request("getcare").addUserId().send(Procedure::pirko); }

void ZupSendDataCare::callFriendCareList() { Request("getcare").addText(visited()).send(Procedure::pirko); }

void ZupSendDataCare::callFriendCare(int isCabinet) {
  Request("setcare").addUserId().addText(visited()).addText(std::to_string(isCabinet)).send(Procedure::pirko);
}

void ZupSendDataCare::callHomeCareReward(const std::vector<CareReward>& rewards) {
  JsonList pairs;
  for (const CareReward& reward : rewards) pairs.addRow(reward.careId, reward.isBeautyProducts);
  Request("getcarereward").addUserId().addList(pairs).send(Procedure::pirko);
}
