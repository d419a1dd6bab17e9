#include "src/features/licence/work/ZupSendDataStyleBook.h"

#include "src/data/Shop.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Staff.h"
#include "src/net/Request.h"

/// Sends the work that the player has given to a clerk.
void ZupSendDataStyleBook::callDataStyleBookOrder(const LicenseData& license, int clerkId, int choice) {
  Request request("workset");
  request.userId()
      .number(clerkId)
      .number(license.LicenseNum)
      .number(license.ServiceArray.at(choice))
      .number(license.SupplyArray.at(choice));
  for (const Clerk& clerk : Shop::shown().clerks) {
    if (clerk.id != clerkId) continue;
    // The shop master can't be hired, and brings no bonus.
    const NpcData* npc = NpcManager::getInstance()->getItemByNpcID(clerk.npc);
    request.number(clerk.isTemporary).number(npc ? npc->BonusValue : 0);
  }
  request.echoData().sendOnce(Procedure::clerkwork);
}

void ZupSendDataStyleBook::callDataStyleBookWorkList() { Request("worklistnew").userId().send(Procedure::clerkwork); }

void ZupSendDataStyleBook::callWorkDoneInstant(int workId, int price) {
  Request("workdoneinstant")
      .userId()
      .number(workId)
      .number(1)
      .number(price)
      .sendOnce(Procedure::clerkwork, "work done " + std::to_string(workId));
}

void ZupSendDataStyleBook::callWorkDo(int workId) {
  Request("workdo").userId().number(workId).echoData().send(Procedure::user);
}

void ZupSendDataStyleBook::call_devaddbmitem(int item) {
  Request("devaddbmitem").userId().number(item).echoData().send(Procedure::dev);
}

void ZupSendDataUser::callSetPushclerkwork(int64_t seconds, const std::string& clerkName) {
  Request("pushclerkwork").userId().text(clerkName).number(seconds).number(seconds).send(Procedure::push);
}
