#include "src/features/staff/ZupSendDataClerk.h"

#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataClerk::callClerkList() {
  Request("myclerk").userId().num(ZupSendData::clientType).send(Procedure::clerk);
}

void ZupSendDataClerk::callMyClerkGift(int clerk, int gift) {
  Request("myclerkgift").userId().num(clerk).num(gift).send(Procedure::clerk);
}

void ZupSendDataClerk::callMyClerkRewardlike(int clerk) {
  Request("myclerkrewardlike").userId().num(clerk).send(Procedure::clerk);
}

void ZupSendDataClerkWork::callZupSendDataClerkwork() { Request("worklist").userId().send(Procedure::clerkwork); }
