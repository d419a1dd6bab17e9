#include "src/features/staff/ZupSendDataClerk.h"

#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataClerk::callClerkList() {
  Request("myclerk").addUserId().addNumber(ZupSendData::clientType).send(ServerScript::clerk);
}

void ZupSendDataClerk::callMyClerkGift(int clerkId, int giftId) {
  Request("myclerkgift").addUserId().addNumber(clerkId).addNumber(giftId).send(ServerScript::clerk);
}

void ZupSendDataClerk::callMyClerkRewardlike(int clerkId) {
  Request("myclerkrewardlike").addUserId().addNumber(clerkId).send(ServerScript::clerk);
}

void ZupSendDataClerkWork::callZupSendDataClerkwork() {
  Request("worklist").addUserId().send(ServerScript::clerkwork);
}
