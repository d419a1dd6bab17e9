#include "src/features/staff/ZupSendDataClerk.h"

#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataClerk::callClerkList() {
  Request("myclerk").userId().number(ZupSendData::clientType).send(Procedure::clerk);
}

void ZupSendDataClerk::callMyClerkGift(int clerkId, int gift) {
  Request("myclerkgift").userId().number(clerkId).number(gift).send(Procedure::clerk);
}

void ZupSendDataClerk::callMyClerkRewardlike(int clerkId) {
  Request("myclerkrewardlike").userId().number(clerkId).send(Procedure::clerk);
}

void ZupSendDataClerkWork::callZupSendDataClerkwork() { Request("worklist").userId().send(Procedure::clerkwork); }
