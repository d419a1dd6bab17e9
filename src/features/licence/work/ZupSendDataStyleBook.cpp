#include "src/features/licence/work/ZupSendDataStyleBook.h"

#include "src/data/Shop.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Staff.h"
#include "src/net/Request.h"

void ZupSendDataStyleBook::callDataStyleBookOrder(const LicenseData& license, int clerk, int style) {
  Request request("workset");
  request.id()
      .num(clerk)
      .num(license.LicenseNum)
      .num(license.ServiceArray.at(style))
      .num(license.SupplyArray.at(style));
  for (const Clerk& one : Shop::shown().clerks) {
    if (one.id != clerk) continue;
    // The shop master can't be hired, and brings no bonus.
    const NpcData* npc = NpcManager::getInstance()->getItemByNpcID(one.npc);
    request.num(one.isLimited).num(npc ? npc->BonusValue : 0);
  }
  request.echoData().sendOnce(Procedure::clerkwork);
}

void ZupSendDataStyleBook::callDataStyleBookWorkList() { Request("worklistnew").id().send(Procedure::clerkwork); }

void ZupSendDataStyleBook::callWorkDoneInstant(int work, int price) {
  Request("workdoneinstant")
      .id()
      .num(work)
      .num(1)
      .num(price)
      .sendOnce(Procedure::clerkwork, "work done " + std::to_string(work));
}

void ZupSendDataStyleBook::callWorkDo(int work) { Request("workdo").id().num(work).echoData().send(Procedure::user); }

void ZupSendDataStyleBook::call_devaddbmitem(int item) {
  Request("devaddbmitem").id().num(item).echoData().send(Procedure::dev);
}

void ZupSendDataUser::callSetPushclerkwork(int64_t seconds, const std::string& clerkName) {
  Request("pushclerkwork").id().text(clerkName).num(seconds).num(seconds).send(Procedure::push);
}
