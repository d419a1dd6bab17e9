#include "src/features/staff/ZupSendDataClerk.h"

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataClerk::callClerkList() { Request("myclerk").id().num(ZupSendData::device).send(Procedure::clerk); }

void ZupSendDataClerk::callMyClerkGift(int clerk, int gift) {
  Request("myclerkgift").id().num(clerk).num(gift).send(Procedure::clerk);
}

void ZupSendDataClerk::callMyClerkRewardlike(int clerk) {
  Request("myclerkrewardlike").id().num(clerk).send(Procedure::clerk);
}

void ZupSendDataClerk::callClerkHire() { Request("myclerkhire").id().num(2).num(2).send(Procedure::clerk); }

void ZupSendDataClerkWork::callZupSendDataClerkwork() { Request("worklist").id().send(Procedure::clerkwork); }

void ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList() {
  Request("myclothes").id().send(Procedure::clerk);
}

void ZupSendDataClerkDressShop::callDataBeautyClerkDressBuy(const Value::Map& clothes, int gold, int cash,
                                                            int count) {
  player().isClerkDressInFlight = true;
  Request("myclerkdp").id().num(gold).num(cash).add(clothes).num(0).echo(count).send(Procedure::clerk);
}
