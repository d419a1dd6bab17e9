#include "src/play/balloons/ZupSendDataCare.h"

#include "src/data/cFriendManager.h"
#include "src/net/Request.h"

namespace {

std::string visitedUserIdText() { return std::to_string(cFriendManager::GetInstance()->visitedUserId()); }

}  // namespace

// `ServerScript::pirko` is the server's script that handles care.

void ZupSendDataCare::callHomeCareList() { Request("getcare").addUserId().send(ServerScript::pirko); }

void ZupSendDataCare::callFriendCareList() {
  Request("getcare").addText(visitedUserIdText()).send(ServerScript::pirko);
}

void ZupSendDataCare::callFriendCare(int cabinetFlag) {
  Request("setcare")
      .addUserId()
      .addText(visitedUserIdText())
      .addText(std::to_string(cabinetFlag))
      .send(ServerScript::pirko);
}

void ZupSendDataCare::callHomeCareReward(const std::vector<CareReward>& rewards) {
  JsonList pairs;
  for (const CareReward& reward : rewards) pairs.addRow(reward.careId, reward.givesBeautyProducts);
  Request("getcarereward").addUserId().addList(pairs).send(ServerScript::pirko);
}
