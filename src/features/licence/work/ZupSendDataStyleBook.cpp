#include "src/features/licence/work/ZupSendDataStyleBook.h"

#include "src/data/Shop.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Staff.h"
#include "src/net/Request.h"

/// Sends the work that the player has given to a clerk.
void ZupSendDataStyleBook::callDataStyleBookOrder(const LicenseData& license, int clerkId, int choice) {
  Request request("workset");
  request.addUserId()
      .addNumber(clerkId)
      .addNumber(license.LicenseNum)
      .addNumber(license.ServiceArray.at(choice))
      .addNumber(license.SupplyArray.at(choice));
  for (const Clerk& clerk : Shop::shown().clerks) {
    if (clerk.id != clerkId) continue;
    // The shop master can't be hired, and brings no bonus.
    const NpcData* npc = NpcManager::getInstance()->getItemByNpcID(clerk.npcId);
    request.addNumber(clerk.isTemporary).addNumber(npc ? npc->BonusValue : 0);
  }
  request.addDataAsEcho().sendOnce(Procedure::clerkwork);
}

/// Requests the list of the clerks' work.
void ZupSendDataStyleBook::callDataStyleBookWorkList() {
  Request("worklistnew").addUserId().send(Procedure::clerkwork);
}

/// Pays for finishing some work at once.
void ZupSendDataStyleBook::callWorkDoneInstant(int workId, int price) {
  constexpr int isDone = 1;  // the reply contains this number again
  Request("workdoneinstant")
      .addUserId()
      .addNumber(workId)
      .addNumber(isDone)
      .addNumber(price)
      .sendOnce(Procedure::clerkwork, "work done " + std::to_string(workId));
}

/// Reports finished work. Not used, because the server learns of it when the player collects the pay.
void ZupSendDataStyleBook::callWorkDo(int workId) {
  Request("workdo").addUserId().addNumber(workId).addDataAsEcho().send(Procedure::user);
}

/// For developers: adds beauty products.
void ZupSendDataStyleBook::call_devaddbmitem(int item) {
  Request("devaddbmitem").addUserId().addNumber(item).addDataAsEcho().send(Procedure::dev);
}

/// Requests a notification that the clerk has finished. The server expects the time twice.
void ZupSendDataUser::callSetPushclerkwork(int64_t seconds, const std::string& clerkName) {
  Request("pushclerkwork").addUserId().addText(clerkName).addNumber(seconds).addNumber(seconds).send(Procedure::push);
}
