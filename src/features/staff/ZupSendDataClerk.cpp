#include "src/features/staff/ZupSendDataClerk.h"

#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataClerk::callClerkList() { Request("myclerk").id().num(ZupSendData::device).send(Procedure::clerk); }

void ZupSendDataClerk::callMyClerkGift(int clerk, int gift) {
  Request("myclerkgift").id().num(clerk).num(gift).send(Procedure::clerk);
}

void ZupSendDataClerk::callMyClerkRewardlike(int clerk) {
  Request("myclerkrewardlike").id().num(clerk).send(Procedure::clerk);
}

void ZupSendDataClerkWork::callZupSendDataClerkwork() { Request("worklist").id().send(Procedure::clerkwork); }
