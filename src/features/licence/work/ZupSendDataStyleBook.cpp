#include "src/features/licence/work/ZupSendDataStyleBook.h"

#include "src/data/Shop.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Staff.h"
#include "src/net/Request.h"

void ZupSendDataStyleBook::callDataStyleBookOrder(const LicenseData& license, int clerkId, int customerCountIndex) {
  Request request("workset");
  request.addUserId()
      .addNumber(clerkId)
      .addNumber(license.LicenseNum)
      .addNumber(license.ServiceArray.at(customerCountIndex))
      .addNumber(license.SupplyArray.at(customerCountIndex));
  for (const Clerk& clerk : Shop::shown().clerks) {
    if (clerk.id != clerkId) continue;
    // The last number is how many percent more gold a special clerk earns. It is 0 for the shop master, who isn't in
    // the table of clerks for hire.
    const NpcData* npc = NpcManager::getInstance()->getItemByNpcID(clerk.npcId);
    request.addNumber(clerk.isTemporary).addNumber(npc ? npc->BonusValue : 0);
  }
  request.addDataAsEcho().sendOnce(ServerScript::clerkwork);
}

void ZupSendDataStyleBook::callDataStyleBookWorkList() {
  Request("worklistnew").addUserId().send(ServerScript::clerkwork);
}

void ZupSendDataStyleBook::callWorkDoneInstant(int workId, int price) {
  constexpr int doneState = 1;  // the server sends this number back in its reply
  Request("workdoneinstant")
      .addUserId()
      .addNumber(workId)
      .addNumber(doneState)
      .addNumber(price)
      .sendOnce(ServerScript::clerkwork, "work done " + std::to_string(workId));
}

void ZupSendDataStyleBook::callWorkDo(int workId) {
  Request("workdo").addUserId().addNumber(workId).addDataAsEcho().send(ServerScript::user);
}

void ZupSendDataStyleBook::call_devaddbmitem(int item) {
  Request("devaddbmitem").addUserId().addNumber(item).addDataAsEcho().send(ServerScript::dev);
}

/// The server expects the time as two values, which are always equal.
void ZupSendDataUser::callSetPushclerkwork(int64_t seconds, const std::string& clerkName) {
  Request("pushclerkwork")
      .addUserId()
      .addText(clerkName)
      .addNumber(seconds)
      .addNumber(seconds)
      .send(ServerScript::push);
}
